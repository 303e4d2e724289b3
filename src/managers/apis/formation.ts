import type { HeroInfo, HeroValue } from '#data/messages/hero';

export interface FormationApis {
  /** The hero service. Its events tell when a request was granted: names in FormationConst. */
  model: {
    /** The hero selected in the formation screen, by its place from 0 on. */
    curSelectHeroIndex: number;
    /** The hero selected in a training popup. */
    selectHeroPid: number;
    /** Takes over a hero's new values where the line-up shows them. */
    setUpHeroData(hero: HeroValue): void;

    doHeroUp(slotIndex: number, pid: number): void;
    doHeroTeamPos(pid: number, pos: number, team: number): void;
    doHeroTeamChange(team: number): void;
    doHeroLevelUp(pid: number, num?: number, ischeck?: number): void;
    doHeroLevelUpRate(pid: number, num: number, itemId: number): void;
    /** 1 puts a piece on, 2 takes it off, 3 chooses the best of all; `isSubmit` 0 then leaves worn pieces alone. */
    doHeroEquip(pid: number, type: number, equipPid?: number, minorType?: number, isSubmit?: number): void;
    doHeroEquipOneLevel(pid: number): void;
    /** Gear of other kinds: 1 puts it on, 2 takes it off. */
    doHeroTreasure(pid: number, treasurePid: number, pos: number, type: number): void;
    doHeroStoneNew(pid: number, stonePid: number, pos: number, type: number): void;
    doHeroArtifact(pid: number, artifactPid: number, type: number): void;
    doHeroPetgod(pid: number, petgodPid: number, type: number): void;
    doHeroHalo(pid: number, type: number, haloPid?: number, pos?: number): void;
  };
  view: {
    /** Closes the training popups, over a single hero and over the line-up, when the player goes elsewhere. */
    closeDevelopPopup(): void;
    /** What binds the chosen hero to others. */
    openBuddyPopup(): void;
    /** The halos of the hero who is looked at. */
    showHaloPopup(): void;
    /** Trains a hero of any screen. */
    openCultivateS(hero: HeroInfo): void;
  };
  controller: {
    /** The player's level or floor has changed: what they open is looked at again. */
    onPlayListLevelUp(): void;
  };
}
