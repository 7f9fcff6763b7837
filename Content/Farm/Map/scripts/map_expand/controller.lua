-- Rings of land lie around a farm that is fully grown. The sample has no scripts that unlock them, but some pieces lie
-- open: L and R are the sides of a ring, then come the ring and the piece.

local open = { ["L1-5"] = true, ["L1-6"] = true, ["L2-6"] = true, ["R1-5"] = true }

function map_expand_isTileUnlocked(name) return open[name] or false end
function map_expand_getLoopNum() return 2 end
function map_expand_addStoneRoad() end
function map_expand_onClickOnTile()
    sayMissing()
end
