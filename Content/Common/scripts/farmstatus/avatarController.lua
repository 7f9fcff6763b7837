-- The portraits that the player has, and the frames around them. New ones count until they are looked at.

local avatars, newAvatars = {}, {}
local frames, newFrames = {}, {}

local function count(list)
    local number = 0
    for _ in pairs(list) do
        number = number + 1
    end
    return number
end

function addToAvatarList(_, avatar)
    avatars[avatar] = true
end

function addToAvatarFrameList(frame)
    frames[frame] = true
end

function getNewAvatar(avatar)
    avatars[avatar] = true
    newAvatars[avatar] = true
end

function getNewAvatarFrame(frame)
    frames[frame] = true
    newFrames[frame] = true
end

function getNewAvatarCount()
    return count(newAvatars)
end

function getNewAvatarFrameCount()
    return count(newFrames)
end

function isOwnedAvatar(avatar)
    return avatars[avatar] == true
end

function isOwnedAvatarFrame(frame)
    return frames[frame] == true
end
