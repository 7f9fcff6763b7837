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

--- The player taps one, and sees what is still to build.
function Decoration_openUI(id)
    local decoration = CGameMapHelper:getAreaByObjId(id)
    local item = decoration:getId()
    local further = setting[tostring(item)] or {}
    window.list { name = "decoration_upgrades", title = "decoration_grows", icon = item, rows = function()
        local rows = {}
        for stage = stageOf(id), #further do
            local goods, isNext = further[stage], stage == stageOf(id)
            local part = "decoration_" .. item .. "_" .. stage
            table.insert(rows, {
                icon = part .. ".png", name = window.text(part), goods = goods, caption = "decoration_build",
                refusal = not isNext and "decoration_later" or refusalOfBarn(goods),
                pressed = function()
                    if isNext then grow(decoration, goods) else showNote(window.text("decoration_later")) end
                end
            })
        end
        return #rows > 0 and rows or { { icon = item, note = window.text("decoration_done") } }
    end, note = function() return window.text("decoration_stage", stageOf(id), #further + 1) end }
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
