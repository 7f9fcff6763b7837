-- A script for Tests/Host/play: the game calls it when the player leaves and comes back, and it calls the game.

function pause_message()
    CNotificationCenter:scheduleNotificationOrEnqueue(3600, "The poppies miss you.", 20)
end

function resume_message()
    local scheduler = Director:instance():getScheduler()
    local timer
    timer = scheduler:scheduleScript(function()
        scheduler:unscheduleScript(timer)
        print("The poppies are glad.")
    end, 0.1)
end
