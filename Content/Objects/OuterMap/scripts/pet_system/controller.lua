-- The pets of the sample farm: each eats biscuits, searches for a treasure, and grows. The server sends them as jobs, with "fed"
-- beside these: how often each has eaten.

require("common/jobs")
require("feature_levels/controller")

local petHouse, biscuit = 650010, 650020
local levelsPerHouse = 3
local jobs = Jobs:new("pet_system", "feedPet", "digPetChest", 3)
local fed, bake = {}, {}

function parseDataLua_pet_system(text)
    local data = cjson.decode(text)
    jobs:parse(text)
    fed, bake = data.fed, data.setting.bake
end

local function levelOf(place)
    return math.min(1 + (fed[tostring(place)] or 0), levelsPerHouse * getFeatureLevel("pet_house"))
end

local function countPets() return math.min(getFeatureLevel("pet_slots"), #jobs.setting.jobs) end

local function rows()
    local rows = {}
    for place = 1, countPets() do
        local row = jobs:row(place, "pet_feed", function() fed[tostring(place)] = (fed[tostring(place)] or 0) + 1 end)
        row.name = window.text("pet_level", row.name, levelOf(place))
        rows[place] = row
    end
    local refusal = refusalOfBarn(bake.needs)
    table.insert(rows, { icon = biscuit, goods = bake.needs, caption = "pet_bake", refusal = refusal, pressed = function()
        if not takeFromBarn(bake.needs) then return showNote(window.text(refusal)) end
        PetSystem_AddFood(biscuit, bake.count)
        saveAction("exchangePetFood")
    end })
    return rows
end

local function growing(controller)
    return function()
        window.close()
        controller:tryLevelUp()
    end
end

--- Treasures that the pets have found wait until somebody digs.
function PetSystem_openPetMainLayer()
    local house = CGameMapHelper:getArea(petHouse)
    if house and GlobalData:instance():getConfigData():getIsPetAutoDigChestOpend() then jobs:collectAll(house) end
    window.list { name = "pet_system", title = "pet_house", icon = petHouse, rows = rows, buttons = function()
        return { { "pet_slots_grow", growing(CPetSlotLevelupController:sharedInstance()) },
            { "pet_house_grow", growing(CPetHouseLevelupController:sharedInstance()) } }
    end }
end

function PetSystem_HouseLevelup(level) setFeatureLevel("pet_house", level) end
function PetSystem_SlotLevelup(level) setFeatureLevel("pet_slots", level) end

--- Biscuits come from the shop, as a gift or as a reward.
function PetSystem_AddFood(food, count)
    CControllerManager:instance():getBarnController():addProductToStore(food, count)
end
function add_pet_cookies(count) PetSystem_AddFood(biscuit, count) end

function PetSystem_getPetNumEGLevel(level)
    local count = 0
    for place = 1, countPets() do
        if levelOf(place) >= level then count = count + 1 end
    end
    return count
end

--- The pets have numbers from 1, and stay at their house: none walks on the paths.
function PetSystem_getPetNumById(place) return place <= countPets() and 1 or 0 end
function PetSystem_getPetSpeciesById(place) return jobs.setting.jobs[place] and jobs.setting.jobs[place].name or "" end
function PetSystem_getPetNpcBoxNum() return 0, 0, 0 end
function PetSystem_getPetNumOnRoad() return 0 end
function PetSystem_getIsolatedPet() end
function PetSystem_getIsolatedNPC() end
function PetSystem_getIsolatedBox() end

function PetSystem_guidePetGo() PetSystem_openPetMainLayer() end
PetSystem_showExchangePetFoodGuide = PetSystem_guidePetGo
PetSystem_showFeedPetGuide = PetSystem_guidePetGo
PetSystem_guideLevelUp = PetSystem_guidePetGo

-- The sample's pets wear nothing.

function PetSystem_isHouseEquiped() return false end
function PetSystem_UseTicket() end
function PetSystem_AddPetEquip() return 0 end
function PetSystem_usePetHouseComponent() return false end
function PetSystem_iap_equip_callback() end
