-- The rules of the sample farm's skill lab, and its panel: a paper from which the player casts.

require("common/save")
require("skill_system/controller")
require("rare_seeds/controller")

local unlockLevel = 5
local lastLevel = 3

--- Numbers travel as texts.
local function texts(list)
    local array = Array:create()
    for _, each in ipairs(list) do array:addObject(String:create(tostring(each))) end
    return array
end

local function dictionary(values)
    local result = Dictionary:create()
    for key, value in pairs(values) do
        result:setObject(type(value) == "table" and texts(value) or String:create(tostring(value)), key)
    end
    return result
end

local bees, produce, powder, zapper, ripening, hunger, nowhere = 1, 2, 5, 11, 23, 24, 33
local animals = { 5, 11, 36, 40003 }
local machines = { 10, 2201, 2202, 2203 }

--- What a skill costs, and what it does at a level. The second one fills a machine's tray, which has three places at any level.
local skills = {
    [bees] = { name = "skill_bees", essence = 6, output = function(level) return { value = 2 + level } end },
    [produce] = { name = "skill_produce", essence = 8, lastLevel = 1, output = function() return { producer_ids = machines, product_black_ids = {} } end },
    [powder] = { name = "skill_powder", essence = 2, output = function(level) return { value = 10 * level } end },
    [zapper] = { name = "skill_zapper", essence = 10, output = function(level) return { num = 1 + level, extra_coins_rate = 25 * level } end },
    [ripening] = { name = "skill_ripening", essence = 6, output = function(level) return { crop_reduce = 30 + 10 * level, tree_reduce = 20 + 10 * level, rad = 1 } end },
    [hunger] = { name = "skill_hunger", essence = 8, output = function(level) return { producer_ids = animals, time = 20, batch_num = 2 + level } end },
    [nowhere] = { name = "skill_nowhere", essence = 8, output = function() return { producer_ids = machines, product_black_ids = {} } end },
}
local order = { bees, produce, powder, zapper, ripening, hunger, nowhere }

local function text(key)
    return getEngine():getLocalizationManager():getString(key)
end

-- The lab

function isLabUnlock()
    return skillSystem.unlocked == 1
end

function getLabUnlockLevel()
    return unlockLevel
end

function unlockLab()
    skillSystem.unlocked = 1
    saveAction("unlockSkillLab")
    SkillManager:sharedInstance():playLabProfessionAnim(2) -- opens the house of rare seeds, too
end

function getLabLevel()
    return skillSystem.unlocked
end

--- The player's professions. Those for crops and for trees come with the lab, and open the house of rare seeds.
function getClassRecordStr()
    return isLabUnlock() and "2,3" or ""
end

function checkIfNeedLabGuide() end
function publishSkillControlEvent() end

-- The skills

local function progress(skill)
    local key = tostring(skill)
    skillSystem.skills[key] = skillSystem.skills[key] or { level = 1, paid = {} }
    return skillSystem.skills[key]
end

function getSkillLevel(skill)
    return skills[skill] and tonumber(progress(skill).level) or 1
end

--- Level 0 stands for the player's own.
function getSkillOutputValue(skill, level)
    local rule = skills[skill]
    return rule and dictionary(rule.output(level > 0 and level or getSkillLevel(skill)))
end

function getSkillEssenceUsage(skill)
    return skills[skill] and skills[skill].essence or 0
end

function getSkillNameById(skill)
    return skills[skill] and text(skills[skill].name) or ""
end

function getSkillIconNameById(skill)
    return string.format("skill_button%02d.png", skill)
end

function getSkillSciInc() return 0 end
function getPassiveSkillID() return 0 end
function getSkillBlacklist() return texts {} end

function getUpgradeTimes()
    local times = 0
    for _, each in pairs(skillSystem.skills) do times = times + each.level - 1 end
    return times
end

-- The levels

--- One for each skill whose upgrade panel was open. They keep what was delivered.
local contexts = {}

local function upgradeSkill(skill)
    local context = contexts[skill]
    if not context then
        context = SkillLevelUpCxt() -- goes with this table
        context.mSkillId = skill
        context:parse(cjson.encode(skillSystem.setting))
        context:parseLevelupData(cjson.encode(progress(skill).paid))
        context:setCurrentLevel(getSkillLevel(skill))
        contexts[skill] = context
    end
    SkillUpdateController:shared_instance():showLevelUp(context)
end

function onSkillLevelUp(skill)
    progress(skill).level = contexts[skill]:getCurrentLevel()
end

function itemConsumedInLevelUp(id)
    local sum = 0
    for _, context in pairs(contexts) do sum = sum + context:itemConsumedInLevelUp(id) end
    return sum
end

--- The server leaves it out when all is used up.
function getEssencePoints()
    return skillSystem.essence or 0
end

function addEssencePoints(delta)
    skillSystem.essence = getEssencePoints() + delta
    SkillManager:sharedInstance():essenceChanged(skillSystem.essence)
end

-- Rare seeds and drops

--- One lies on each plot with powder, and where a tree was zapped. The last number is the skill that brought it up.
function tryHarvestRareSeed(item)
    local seed = getHiddenRareSeed(item)
    if not seed then return 0, 0, 0 end
    return seed, 1, powder
end
function getPossibleRareSeedID() return 0, 0, 0 end
function getProducerOfRareSeed() return 0, 0 end
function tryCollectRandomDrop() end
function onGotRareSeedsForSkillUpgrade() end

--- Makes an animal hungry: it gives its next products without any food.
function tryPlaySkillOnItem(skill, oid)
    local level = getSkillLevel(skill)
    local data = SkillDataForAreaBase:getInstace()
    data:setSkillData(oid, skill, "level", level)
    data:setSkillData(oid, skill, "left_num", 2 + level)
    data:setSkillData(oid, skill, "start_time", math.floor(QMGameStateController:getServerTime()))
    return true
end

-- Casting

local stopTag = 20160318
local stopOrder = 2 -- with the HUD: windows cover it
local firstButtonTag = 20160400

local function sprite(frame)
    return getEngine():getTextureManager():spriteWithFrameNameSafe(frame)
end

local function scene()
    return GameScene:sharedInstance()
end

--- While the player casts, a cross ends it.
local function showStop()
    scene():removeChildByTag(stopTag)
    local cross = MenuItemSprite:create(sprite("skill_stop.png"), nil, nil, function()
        SkillManager:sharedInstance():cancelRunningSkill()
    end)
    local window = Director:instance():getWindowSize()
    cross:setPosition(window.width - 160, window.height / 2) -- beside the buttons at the edge
    cross:setTag(stopTag + 1)
    local menu = Menu:create()
    menu:addChild(cross)
    menu:setPosition(0, 0)
    scene():addChild(menu, stopOrder, stopTag)
end

local paid = 0 -- for the last cast, until it ends

--- Hears how a cast goes on. Powder is paid by the game itself.
local function onSkillEvent(skill, status)
    local started, cast, dropped, cancelled = 1, 2, 3, 4 -- all further ones end it
    if status == started then
        paid = 0
        showStop()
    elseif status == cast and skill ~= powder then
        paid = getSkillEssenceUsage(skill)
        addEssencePoints(-paid)
        scene():removeChildByTag(stopTag)
    elseif status == dropped and (skill == hunger or skill == nowhere) then
        -- The animal and the goods need no cast any more.
        scene():runAction(Sequence:create({ Delay:create(0.5), CallFunction:create(function()
            SkillManager:sharedInstance():stopRunningSkill()
        end) }))
    elseif status > dropped then
        scene():removeChildByTag(stopTag)
        if status == cancelled and paid > 0 then addEssencePoints(paid) end -- the server has refused it
        paid = 0
    end
end

function castSkill(skill)
    local manager = SkillManager:sharedInstance()
    if getEssencePoints() < getSkillEssenceUsage(skill) then
        require("common/note")
        return showNote(text("lab_use_skill_insufficient"))
    end
    manager:registerScriptHandler(onSkillEvent)
    return manager:runSkill(skill, getSkillOutputValue(skill, 0))
end

--- What it takes, or what the player has: a flask and a number, side by side.
local function essence(count, size, x, y)
    local node, number = Node:create(), window.label(tostring(count), size, 0, 0, "number")
    local flask = window.icon("panelui_sort_essence.png", 1.4 * size)
    local room = 1.5 * size + number:getContentSize().width
    flask:setPosition(x - room / 2 + 0.7 * size, y)
    number:setPosition(x + 0.75 * size, y)
    node:addChild(flask)
    node:addChild(number)
    return node
end

local cardWidth, cardHeight, cardGap, perRow = 184, 188, 10, 4

local function addSkill(grid, menu, skill, x, y)
    local middle = y + 16
    grid:addChild(window.stretch("window_row.png", cardWidth, cardHeight, x, y))
    local button = MenuItemSprite:create(sprite(getSkillIconNameById(skill)), nil, nil, function()
        hidePaper()
        castSkill(skill)
    end)
    button:setPosition(x, middle + 16)
    button:setScale(1.15)
    button:setTag(firstButtonTag + skill)
    menu:addChild(button)
    if getSkillLevel(skill) < (skills[skill].lastLevel or lastLevel) then
        local up = MenuItemSprite:create(sprite("skill_up.png"), nil, nil, function()
            hidePaper()
            upgradeSkill(skill)
        end)
        up:setPosition(x + 62, middle + 48)
        up:setTag(firstButtonTag + 100 + skill)
        menu:addChild(up, 1)
    end
    grid:addChild(window.fit(window.label(getSkillNameById(skill), 23, x, middle - 54, "name"), cardWidth - 20))
    grid:addChild(essence(skills[skill].essence, 21, x, middle - 85))
end

--- A paper with all skills. A tap casts one.
function openSkillLabUI()
    require("common/note")
    getEngine():getTextureManager():loadTextureSheet("SkillMain.plist")
    local grid, menu, rows = Node:create(), Menu:create(), math.ceil(#order / perRow)
    local stepX, stepY = cardWidth + cardGap, cardHeight + cardGap
    menu:setPosition(0, 0)
    for place, skill in ipairs(order) do
        local row, column = math.floor((place - 1) / perRow), (place - 1) % perRow
        addSkill(grid, menu, skill, stepX * column + cardWidth / 2, stepY * (rows - 1 - row) + cardHeight / 2)
    end
    -- The last place tells what the player has.
    local x, y = stepX * (perRow - 1) + cardWidth / 2, cardHeight / 2
    grid:addChild(window.label(text("skill_essence"), 23, x, y + 34, "name"))
    grid:addChild(essence(getEssencePoints(), 34, x, y - 12))
    grid:addChild(menu, 1)
    grid:setContentSize(Size(stepX * perRow - cardGap, stepY * rows - cardGap))
    showBubble(grid, 30, nil, nil, "skill_lab")
end

-- The button beside the basket, which opens the paper

local playTag = 20160320
local besideBasket = -90

function setPlayLayerVisible(visible)
    local hud = scene():getHUDLayer()
    local button = hud and hud:childByTag(playTag)
    if button then button:setVisible(visible) end
end

--- The farm is there.
function openPlaySkillUI()
    local hud = scene():getHUDLayer()
    if not hud or not isLabUnlock() then return end
    getEngine():getTextureManager():loadTextureSheet("SkillMain.plist")
    local old = hud:childByTag(playTag)
    if old then
        hud:getLeftBottomManager():removeHUDItem(old:childByTag(playTag + 1))
        old:removeFromParent()
    end
    local button = MenuItemSprite:create(sprite("skill_lab.png"), nil, nil, openSkillLabUI)
    button:setTag(playTag + 1)
    local menu = Menu:create()
    menu:addChild(button)
    menu:setPosition(0, 0)
    hud:addChild(menu, 0, playTag)
    hud:getLeftBottomManager():addHUDItem(button, besideBasket)
end
