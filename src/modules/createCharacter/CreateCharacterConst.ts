export const CreateCharacterConst = {
  /** The player has decided: name, sex and identity follow. */
  CREATE_CHARACTER_EVENT: 'Create_Character_Event',
  /** The server has said no, most likely since somebody has taken the name meanwhile. */
  CREATE_CHARACTER_REFUSED_EVENT: 'Create_Character_Refused_Event',
  CREATE_CHARACTER_SUCCESS_EVENT: 'Create_Character_Success_Event',
} as const;
