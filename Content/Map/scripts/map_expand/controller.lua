-- The sample farm has no scripts for land beyond the fields. Whoever asks gets the answer of a farm without.

function map_expand_isTileUnlocked() return false end
function map_expand_getLoopNum() return 0 end
function map_expand_addStoneRoad() end
function map_expand_onClickOnTile()
    sayMissing()
end
