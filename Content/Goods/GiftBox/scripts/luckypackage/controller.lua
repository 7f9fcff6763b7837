-- What stands behind the presents of a package would show between them.
CLuckyPackageLayer:setNewLayerMaskOpacity(200)

--- Packages bring no portraits on the sample farm.
function containsAvatarOrFrame() return false end
