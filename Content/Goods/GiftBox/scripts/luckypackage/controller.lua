--- Packages bring no portraits on the sample farm.
function containsAvatarOrFrame() return false end
