--- The visited entry of the contest is on the screen.
function fcVisitLoadingFinished()
    print("farm contest: the judges have arrived")
end

--- The player has put the camera away.
function fcScreenShotExit()
end
