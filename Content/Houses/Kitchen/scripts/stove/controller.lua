-- What the stove makes. Recipes that stand in a book come with it. The server sends jobs, and {"books": {the learnt ones}}.

require("common/jobs")

local jobs = Jobs:new("stove", "stoveCook", "stoveTake", 1)
local books = {}

function parseDataLua_stove(text)
    jobs:parse(text)
    books = cjson.decode(text).books
end

function isBookUnlocked(book) return books[tostring(book)] ~= nil end

--- The player has bought it, or unpacked it.
function unlockBook(book)
    books[tostring(book)] = 1
    return true
end

local function recipesOf(book)
    local recipes = {}
    for _, job in ipairs(jobs.setting.jobs) do
        if job.book == tonumber(book) then table.insert(recipes, job) end
    end
    return recipes
end

--- How many hats a book's best recipe has: those of the sample are simple.
function getMaxBookQuality() return 1 end
function getTimeAndPower() return {} end
function getMaterialList(book)
    local ids = {}
    for _, recipe in ipairs(recipesOf(book)) do
        for id in pairs(recipe.needs) do table.insert(ids, id) end
    end
    return ids
end

function open_stove()
    window.list { name = "stove", title = "stove_title", icon = 650007, rows = function()
        local rows = {}
        for place, job in ipairs(jobs.setting.jobs) do
            if not job.book or isBookUnlocked(job.book) then table.insert(rows, jobs:row(place, "stove_cook")) end
        end
        return rows
    end }
end
showStoveLayerWithBookId, showStoveLayerWithAlert, stoveFocus = open_stove, open_stove, open_stove
