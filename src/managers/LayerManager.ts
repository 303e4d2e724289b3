import { Node } from '#engine/Node';
import { GameConfig } from './GameConfig';

/** The layers of the game from bottom to top. */
const order = {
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

type LayerName = keyof typeof order;

function initialize(root: Node): void {
  layers.root = root;
  for (const [key, name] of Object.entries(order)) {
    const layer = new Node();
    layer.name = name;
    layer.width = GameConfig.gameWidth;
    layer.height = GameConfig.gameHeight;
    layer.passThrough = true;
    layers[key as LayerName] = root.addChild(layer);
  }
}

const layers: Partial<Record<LayerName | 'root', Node>> = {};

function setWindowsVisible(visible: boolean): void {
  for (const layer of [layers.fullWindow, layers.window]) if (layer) layer.visible = visible;
}

/** Where things are shown. Before the game has started there are no layers, and views go to the stage. */
export const LayerManager = {
  layerInitialize: initialize,

  get root() {
    return layers.root;
  },
  get fullWindow() {
    return layers.fullWindow;
  },
  get scene() {
    return layers.scene;
  },
  get ui() {
    return layers.ui;
  },
  /** Fights; below the windows, which leave the upper strip of the screen free for them. */
  get battle() {
    return layers.battle;
  },
  get window() {
    return layers.window;
  },
  get user() {
    return layers.user;
  },
  get top() {
    return layers.top;
  },
  get chat() {
    return layers.chat;
  },
  get modal() {
    return layers.modal;
  },

  /** Shows this layer without the windows. */
  onlyShowLayer(layer: Node): void {
    setWindowsVisible(false);
    layer.visible = true;
  },
  hideAllLayer: () => setWindowsVisible(false),
  showAllLayer: () => setWindowsVisible(true),
};
