-- The family's farm, the third one.

--- Whether the player may go there now.
function Scene3_Check()
    return true
end

--- It will be built anew: nothing of the old one may stay.
function Scene3_Destroy()
    collectgarbage()
end
