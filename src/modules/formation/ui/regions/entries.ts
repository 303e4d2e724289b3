import { ground, inkNumberText, pictureButton, redDot } from '#controls/kit';
import { roundEntry } from '#controls/roundEntry';
import { box, caption, hbox, panel } from '#engine/layout';

/** Offers that come and go, then what makes heroes stronger, then what there is to read. */
export const entries = box(
  '',
  { left: 14, right: 14, top: 604, height: 88 },
  ground('plate_ink'),
  panel(
    'Entries',
    { left: 8, right: 50, top: 0, bottom: 0, vertical: false },
    hbox(
      'EntryRow',
      { left: 8, top: 2, gap: 20, align: 'top' },
      roundEntry('RedBag', 'welfare', '红包', { red: 'RedBagAnim' }),
      roundEntry('VidTurntable', 'PuList', '', { caption: 'VidTurntableDesc' }),
      roundEntry(
        'BtnUpgradeGift',
        'Courtesy',
        '限时礼包',
        { caption: 'UpgradeGiftName' },
        inkNumberText('UpgradeGiftTime', {
          text: '00:00:00',
          centerX: 0,
          centerY: 0,
          fontSize: 18,
          stroke: 8,
          strokeColor: '#17120d',
        }),
      ),
      roundEntry('BtnIncreasingGift', 'Courtesy', '1元礼包', { caption: 'IncreasingGiftName' }),
      roundEntry('BtnRechargePackage', 'Straight', '直充活动', { caption: 'rechargePackageLable' }),
      roundEntry('BtnLevel', 'training', caption('formation_py'), {
        caption: 'BtnLevelDesc',
        red: 'AnimLevel',
      }),
      roundEntry('BtnGashapon', 'Gashapon', caption('formation_gashapon'), {
        caption: 'BtnGashaponDesc',
        red: 'AnimGashapon',
      }),
      roundEntry('BtnHeroBreak', 'HeroBreak', caption('formation_newtptp'), { caption: 'HeroBreakDesc' }),
      roundEntry('BtnSynthesis', 'Synthesis', caption('formation_hc'), {
        caption: 'BtnSynthesisLab',
        red: 'SynthesisAnim',
      }),
      roundEntry('BtnFitness', 'Fitness', caption('formation_xw'), {
        caption: 'BtnFitnessLab',
        red: 'AnimFitness',
      }),
      roundEntry('BtnBreakdown', 'HangupThree', caption('synthesis_xianji'), { caption: 'BtnBreakdownLab' }),
      roundEntry('BtnHalo', 'Halo', caption('formation_ch'), { caption: 'HaloName' }),
      roundEntry('BtnTemperament', 'Temperament', caption('formation_zf'), {
        caption: 'TemperamentName',
        red: 'AnimTemperament',
      }),
      roundEntry('Handbook', 'Handbook', '图鉴', { red: 'AnimHandbook' }),
      roundEntry('BtnRaiders', 'Explore', caption('raiders_gl'), { caption: 'RaidersName' }),
      roundEntry('BtnTarget', 'stars', '', { caption: 'TargetName' }),
      // The last caption is wider than its picture.
      box('', { width: 1, height: 1 }),
    ),
  ),
  pictureButton('BtnMoreEntries', 'btn_next', { x: 562, y: 44 }),
  redDot('AnimMoreEntries', { right: 0, top: 12 }),
);
