-- The sample farm has no scripts for farms that wait behind another. Whoever asks gets the answer of a farm without.

function gOnGameSceneHandleHud() end
function gSetGameSceneValid() end
function gClearScene() end
function gClearInvalidGameScene() end
function gOnGameSceneClearContent() end
