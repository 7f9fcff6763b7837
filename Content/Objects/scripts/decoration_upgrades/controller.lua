-- Decorations that grow by stages, with goods from the barn. The server sends {"setting": {item: [what each further stage
-- takes]}, "data": {object: its stage}}.

require("common/barn")
require("common/note")
require("common/save")
require("common/window")

local setting, stages = {}, {}

function parseDataLua_decoration_upgrades(text)
    local sent = cjson.decode(text)
    setting, stages = sent.setting, sent.data
end

local function stageOf(id) return stages[tostring(id)] or 1 end

local function grow(decoration, goods)
    local id = decoration:getObjectId()
    if not takeFromBarn(goods) then return showNote(window.text("jobs_lack")) end
    stages[tostring(id)] = stageOf(id) + 1
    saveAction("growDecoration", { oid = id })
    window.close()
    decoration:setStage(stageOf(id), true)
end

--- The player taps one.
function Decoration_openUI(id)
    local decoration = CGameMapHelper:getAreaByObjId(id)
    local further = setting[tostring(decoration:getId())] or {}
    window.list { name = "decoration_upgrades", title = "decoration_grows", rows = function()
        local goods = further[stageOf(id)]
        return { {
            icon = decoration:getId(), goods = goods, caption = goods and "decoration_build",
            refusal = goods and refusalOfBarn(goods),
            note = window.text(goods and "decoration_stage" or "decoration_done", stageOf(id), #further + 1),
            pressed = function() grow(decoration, goods) end
        } }
    end }
end

--- The game counts them from 2 on.
function Decoration_getStageAndLevel(id) return stageOf(id) + 1, 1 end

--- 0 stands for all that its layout has.
function Decoration_getStageNum() return 0 end

-- None gathers anything.
function Decoration_isCollectable() return false end
function Decoration_downloadIcons() end
function Decoration_getReward() end
function Decoration_addDecoration() end
