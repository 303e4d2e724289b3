export const CreateCharacterConst = {
  /** The player has decided: name, sex and identity follow. */
  CREATE_CHARACTER_EVENT: 'Create_Character_Event',
  CREATE_CHARACTER_SUCCESS_EVENT: 'Create_Character_Success_Event',
} as const;
