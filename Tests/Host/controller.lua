-- A script for Tests/Host/play: the game calls it when the player leaves and comes back, and it calls the game.

local gardener
local isWatered = false

function pause_message()
    CNotificationCenter:scheduleNotificationOrEnqueue(3600, "The poppies miss you.", 20)
end

local function tendPoppies(seconds)
    if seconds >= 1 then
        print("The poppies grow for " .. seconds .. " s at once.")
    end
    -- The server's settings have come when its features are there.
    if not isWatered and getApp():getFeatureManager():getFeature("gallery") then
        isWatered = true
        QMGameStateController:instance():saveAction(nil, "genericAction", "water_poppies", nil, 0, 1, false)
        print("The poppies are watered.")
    end
end

function resume_message()
    gardener = gardener or Director:instance():getScheduler():scheduleScript(tendPoppies)
end
