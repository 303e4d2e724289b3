import { Node } from '#engine/Node';
import { GameConfig } from './GameConfig';

/** The layers of the game from bottom to top. Fights lie below the windows, which leave them the upper strip. */
const names = {
  fullWindow: 'FullWindowLayer',
  scene: 'SceneLayer',
  ui: 'UILayer',
  battle: 'BattleLayer',
  window: 'WindowLayer',
  user: 'UserLayer',
  top: 'TopLayer',
  chat: 'ChatLayer',
  modal: 'ModalLayer',
} as const;

type Layers = { [Name in keyof typeof names | 'root']?: Node };

const layers: Layers = {};

/** Where things are shown. Before the game has started there are no layers, and views go to the stage. */
export const LayerManager = Object.assign(layers, {
  layerInitialize(root: Node): void {
    layers.root = root;
    for (const [key, name] of Object.entries(names)) {
      const layer = new Node();
      layer.name = name;
      layer.width = GameConfig.gameWidth;
      layer.height = GameConfig.gameHeight;
      layer.passThrough = true;
      layers[key as keyof typeof names] = root.addChild(layer);
    }
  },

  /** Shows this layer without the windows. */
  onlyShowLayer(layer: Node): void {
    setWindowsVisible(false);
    layer.visible = true;
  },
  hideAllLayer: () => setWindowsVisible(false),
  showAllLayer: () => setWindowsVisible(true),
});

function setWindowsVisible(visible: boolean): void {
  for (const layer of [layers.fullWindow, layers.window]) if (layer) layer.visible = visible;
}
