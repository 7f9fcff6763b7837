--- Plants from the seed lab grow in stages. Between two of them they need potion, the player's own or friends' helps.

require("common/save")

rareSeeds = rareSeeds or { setting = {}, seeds = {}, plants = {} }

--- Numbers are texts in the server's data.
local function plantOf(oid)
    local plants = rareSeeds.plants
    plants[tostring(oid)] = plants[tostring(oid)] or { fluid = 0 }
    return plants[tostring(oid)]
end

--- The list as the game takes it.
local function texts(list)
    local array = Array:create()
    for _, each in ipairs(list) do array:addObject(String:create(tostring(each))) end
    return array
end

function parseDataLua_rare_seeds(text)
    rareSeeds = cjson.decode(text)
    GlobalData:instance():getPlayerData():setFluidCount(rareSeeds.fluid or 0)
end

--- The game itself fetches what plants look like at some level only, and these may be sown before.
function rare_seeds_addDownloadResources(batch)
    local resources = getApp():getResourceManager()
    for _, seed in pairs(rareSeeds.setting.found_with or {}) do
        batch:addResource(resources:getResourceForMapObject(seed), false)
    end
end

function getExpAndRelationAdd()
    return 1, 1
end

function setFluidCount()
    rareSeeds.fluid = GlobalData:instance():getPlayerData():getFluidCount()
end

--- How often the player may help a friend, by how close they are.
function getAllHelpTimes()
    return texts { 1, 2, 3, 4, 5 }
end

--- A friend's animals and machines are bred in the house of rare seeds, which takes potion, too.
function RareController_tryAnimalMachineHelp()
    local friend = CNeighborList:sharedNeighborList():getCurrentNeighbor()
    friend:setRareseedsHelpedTimes(friend:getRareseedsHelpedTimes() + 1)
    saveAction("helpRareSeedHouse", { neighbor_id = friend:getUid() })
    return true
end

function RareController_playFlyToRareAnimation() end

-- The seeds

function getRareSeedsCapacity(seed)
    local kept = tonumber(rareSeeds.seeds[tostring(seed)]) or 0
    return (rareSeeds.setting.capacity or 0) - kept
end

--- What doesn't fit is lost.
function addRareSeeds(seed, count)
    local key = tostring(seed)
    local added = math.min(count, getRareSeedsCapacity(seed))
    rareSeeds.seeds[key] = (tonumber(rareSeeds.seeds[key]) or 0) + added
    return added
end

--- Whether the player goes on placing seeds, and how many are gone.
function plantRareSeedsSuccess(seed)
    addRareSeeds(seed, -1)
    local left = tonumber(rareSeeds.seeds[tostring(seed)]) or 0
    return left > 0 and 1 or 0, 1
end

--- The seed that a skill finds with a crop or a tree.
function getHiddenRareSeed(item)
    local hidden = rareSeeds.setting.found_with or {}
    return hidden[GlobalData:instance():getStoreData(item):getType()]
end

-- The plants

--- None means a new plant. One that still hovers has no number yet.
function getRareSeedsStage(oid)
    if oid < 1 then return nil end
    local plant = plantOf(oid)
    local stage = plant.stage
    plant.stage = stage or 0
    return stage
end

function getSeedsStageInfo()
    local setting = rareSeeds.setting
    return setting.stages or 1, 0, setting.time or 0, "", setting.sell_price or 0, setting.fluid or 0
end

function setRareSeedsStage(oid, stage)
    rareSeeds.plants[tostring(oid)] = { stage = stage, fluid = 0 }
end

function hasHelpedToday(oid)
    return plantOf(oid).helped == true
end

function getFluidNeedToMatural(oid)
    return (rareSeeds.setting.fluid or 0) - plantOf(oid).fluid
end

function getHelpInfoOfSeeds(oid)
    local times, friends = {}, {}
    for i, help in ipairs(plantOf(oid).helps or {}) do
        times[i], friends[i] = help.time, help.uid
    end
    return texts(times), texts(friends), plantOf(oid).fluid
end

function useNeighborHelp(oid, ...)
    local plant = plantOf(oid)
    for _ = 1, select("#", ...) / 2 do
        table.remove(plant.helps, 1)
        plant.fluid = plant.fluid + 1
    end
end

function useRareSeedsFluid(oid, count)
    plantOf(oid).fluid = plantOf(oid).fluid + count
end

--- Lets a seed hover over the farm until the player puts it down.
function plantRareSeed(seed)
    GameScene:sharedInstance():getGameMapLayer():setSelectedItemId(seed)
    local state = Array:create()
    state:addObject(String:create(tostring(GameMap.GameMapState_plant_rare_seeds)))
    EventCenterProxy("onMapStateChanged", state)
end
