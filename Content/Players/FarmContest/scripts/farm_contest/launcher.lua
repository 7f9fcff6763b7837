--- The visited entry of the contest is on the screen.
function fcVisitLoadingFinished() end

--- The player has put the camera away.
function fcScreenShotExit()
end
