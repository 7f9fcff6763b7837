--- How many shelves each side of the market has, and what was sold there. The game asks for the normal side with true.
require("feature_levels/controller")

marketLevels = marketLevels or { normal = 1, rare = 1 }

local function side(normal)
    return normal and "normal" or "rare"
end

function getCurrentCapacity(normal) return marketLevels[side(normal)] end

--- The cruiser's script has the same function, without a side.
function setMyCruiserLevel(level, normal)
    if normal == nil then setFeatureLevel("cruiser", level) else marketLevels[side(normal)] = level end
end

function onMarketLevelUp(level, normal) marketLevels[side(normal)] = level end

-- Nobody buys on the sample farm.
function getSellCoins() return 0 end
function getSellQty() return 0 end
function getPkgGet() return 0 end
