/**
 * What modules offer each other: `getModelByName('Login')` gives what stands here under Login. Each entry is a small
 * interface in `apis/`; a module that is not loaded gives nothing, so callers skip it.
 */
export interface ModuleApis {}
