-- The team of pets goes out together, and brings back more than one of them finds alone.

require("common/jobs")

local house = "houses/pet_team.png"
local jobs = Jobs:new("pet_team", "petHandleOrder", "petGetOrderReward", 1)

function parseDataLua_pet_team(text) jobs:parse(text) end

function PetTeamController_isFeatureUnlocked() return true end

--- A team that is back sets out again at once, unless the player sends it himself.
local function sendAgain()
    local journey = jobs:findDone()
    if not journey or GlobalData:instance():getConfigData():getIsPetNewMatchOpend() then return end
    jobs:collect(journey, PetTeamBuilding:sharedInstance())
    jobs:start(journey)
end

function showPetTeamWindow()
    sendAgain()
    window.list { name = "pet_team", title = "pet_team_title", icon = house, rows = function() return jobs:rows("pet_team_go") end,
        buttons = function()
            return { { "pet_team_pets", function()
                require("pet_system/controller")
                PetSystem_openPetMainLayer()
            end } }
        end }
end
