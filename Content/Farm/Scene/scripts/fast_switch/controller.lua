-- Farms that stay built while another is shown. One that no longer shows what the server knows is built anew.

function gSetGameSceneValid(scene, valid)
    GameScene:getSceneByType(scene):setContentValid(valid)
end

function gClearScene(scene)
    GameScene:getSceneByType(scene):clearContent()
end

function gClearInvalidGameScene()
    for _, scene in ipairs { SceneTypeDefault, SceneTypeSecondFarm, SceneTypeThirdFarm } do
        if not GameScene:getSceneByType(scene):getContentValid() then gClearScene(scene) end
    end
end

--- A farm gets the buttons, or loses them.
function gOnGameSceneHandleHud() end

--- A farm is being emptied, or was.
function gOnGameSceneClearContent() end
