/*
 * Builds demo scenes of the idle fight inside the home screen's strip. Each call to strip first
 * writes line-up, heroes and teams into the shared DataManager, then creates the screen, settles
 * the map view with a made-up floor and puts it into BattleBox. The data has to come first,
 * because the view reads the team from DataManager when the fight musters.
 */
import { HeroInfo, HeroTeamInfo, HeroValue } from '#data/messages/hero';
import { HangupFloorInfoResponse, HangupHeroValue } from '#data/messages/modules/hangupThree';
import { HeroTeamData, HeroTeamSelectData } from '#data/teams';
import { dialog } from '#engine/layout';
import type { Node } from '#engine/Node';
import { viewOf } from '#engine/View';
import { DataManager } from '#managers/DataManager';
import { fight } from '../ui/regions/fight';
import { HangupThreeMapView } from './HangupThreeMapView';

const own = [10184, 10001, 10247, 10416, 10253, 10151];
const others = [10010, 10103, 10004, 10196, 10139, 10169];

/** The strip of the home screen with so many heroes on both sides. */
function strip(heroes: number, enemies: number, heroName?: string): Node {
  // Places beyond the wanted number get 0, so three heroes give "1,2,3,0,0,0".
  const pids = own.map((_, index) => (index < heroes ? index + 1 : 0)).join();
  DataManager.heroTeamData = new HeroTeamData();
  DataManager.HeroTeams = [
    Object.assign(new HeroTeamSelectData(), {
      teamInfo: new HeroTeamInfo({ team: 1, upHerosPid: pids, teamPosHerosPid: pids }),
    }),
  ];
  // All six heroes are registered whatever the count; the pids above alone say who is in the
  // line-up, and pid is index + 1 to match them.
  DataManager.Heros = own.map((id, index) => {
    const quality = DataManager.getJsonItem('JsonHero', id)!.hero_quality;
    const hero = { pid: index + 1, id, quality, level: 68 - index, hp: 8000 + 900 * index, heroName };
    return new HeroInfo({ heroValue: new HeroValue(hero) });
  });
  const heros = others.slice(0, enemies).map((id) => {
    const quality = DataManager.getJsonItem('JsonHero', id)!.hero_quality;
    return new HangupHeroValue({ id, quality, level: 66 });
  });

  const home = viewOf(dialog('', { width: 640, height: 380 }, fight)).create();
  Object.assign(home.Field, { skin: 'sprites/HangupThree/background3.jpg' });
  home.FlootNumDesc.label = '第 128 关';
  const scene = HangupThreeMapView.create();
  scene.settle({
    curFloorValue: new HangupFloorInfoResponse({ heros }),
    hangupValue: undefined,
    rewStr: '',
    // Gains are dropped here, but the view calls this at every won wave, so it has to exist.
    gotoRew: () => {},
  });
  home.BattleBox.addChildAt(scene, 0);
  return home;
}

export default {
  'Idle fight': () => strip(6, 6),
  'Idle fight, one against one': () => strip(1, 1),
  'Idle fight, three long names': () => strip(3, 5, '天下第一猛将'),
};
