require("common/note")

--- "Show me" in a task. Native code moves the camera to what it knows; this names the thing.
function task_guide_common(_, _, _, _, item, action)
    if action == "fertilize" then
        GameScene:sharedInstance():addChild(CPlantDemoPanel:create(), 100)
        return
    end
    showNote(getEngine():getLocalizationManager():getString("task_guide_" .. tostring(action)))
end
