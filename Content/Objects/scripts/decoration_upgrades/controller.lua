-- The sample farm has no scripts for the upgrades of decorations. Whoever asks gets the answer of a farm without.

function Decoration_getStageAndLevel() return 0, 0 end
function Decoration_getStageNum() return 0 end
function Decoration_isCollectable() return false end
function Decoration_downloadIcons() end
function Decoration_getReward() end
function Decoration_addDecoration() end
function Decoration_openUI()
    sayMissing()
end
