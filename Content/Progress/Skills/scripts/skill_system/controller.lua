--- What the player has of the skill lab.
skillSystem = skillSystem or { unlocked = 0, essence = 0, skills = {}, setting = { upgrade_levels = {} } }

--- Values that map objects ask for while they load: the animals that are hungry, and for how many more products.
function parseDataLua_skill_system(text)
    skillSystem = cjson.decode(text)
    local data = SkillDataForAreaBase:getInstace()
    for oid, hunger in pairs(skillSystem.hunger or {}) do
        data:setSkillData(tonumber(oid), 24, "level", hunger.level)
        data:setSkillData(tonumber(oid), 24, "left_num", hunger.left_num)
        data:setSkillData(tonumber(oid), 24, "start_time", hunger.start_time)
    end
end

function SkillController_setupLevelUpJump() end
function SkillController_showPlayLayer() end
function SkillController_onUseProfessionTicket() end

-- The farm that the player comes back to has new buttons.

local switchedInto, homeFarm = 10, 1

if onGameMoment then
    onGameMoment(switchedInto, function(farm)
        if farm[1] ~= homeFarm then return end
        require("skill_system/launcher")
        openPlaySkillUI()
    end)
end
