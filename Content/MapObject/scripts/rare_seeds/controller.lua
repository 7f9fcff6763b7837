-- Plants from the seed lab grow in stages. The sample keeps them as long as it runs.

local stages = {}
local stageCount = 3
local stageSeconds = 60
local sellPrice = 240
local fluidCost = 5

function getExpAndRelationAdd()
    return 1, 1
end

function setFluidCount() end

function getAllHelpTimes()
    return Array:create()
end

function RareController_tryAnimalMachineHelp()
    return false
end

function RareController_playFlyToRareAnimation() end

function addRareSeeds()
    return 0
end

function getRareSeedsCapacity()
    return 0
end

--- None means a new plant.
function getRareSeedsStage(plant)
    return stages[plant]
end

function getSeedsStageInfo()
    return stageCount, 0, stageSeconds, "", sellPrice, fluidCost
end

function setRareSeedsStage(plant, stage)
    stages[plant] = stage
end

function hasHelpedToday()
    return false
end

function getFluidNeedToMatural()
    return fluidCost
end

function getHelpInfoOfSeeds()
    return Array:create(), Array:create(), 0
end

function useNeighborHelp() end

function useRareSeedsFluid() end

--- Whether the player goes on placing seeds, and how many are gone.
function plantRareSeedsSuccess()
    return 0, 1
end
