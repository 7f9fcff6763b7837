-- Work that takes goods and time, and then brings something: a recipe of a house, a journey, a flower that grows.
-- The server sends {"setting": {"jobs": [{"icon", "name", "needs": {item: count}, "minutes", "gives": {reward: count}}]},
-- "running": {job: when it is done}}. Without a name, a job is called as the item that is its icon.

require("common/barn")
require("common/note")
require("common/reward")
require("common/save")
require("common/window")

Jobs = {}
Jobs.__index = Jobs

--- Those of a feature, and the actions that tell the server of them. `places` is how many can run at a time.
function Jobs:new(feature, startAction, collectAction, places)
    return setmetatable({ feature = feature, startAction = startAction, collectAction = collectAction, places = places,
        setting = { jobs = {} }, running = {} }, Jobs)
end

function Jobs:parse(text)
    local data = cjson.decode(text)
    self.setting, self.running = data.setting, data.running
end

--- Seconds until a job is done, or nil when it doesn't run.
function Jobs:secondsLeft(place)
    local done = self.running[tostring(place)]
    return done and math.max(0, done - QMGameStateController:getServerTime())
end

--- The first job that is done.
function Jobs:findDone()
    for place, job in ipairs(self.setting.jobs) do
        if self:secondsLeft(place) == 0 then return place, job end
    end
end

function Jobs:isFull()
    local count = 0
    for _ in pairs(self.running) do count = count + 1 end
    return count >= self.places
end

--- Stories count it for what the job makes.
function Jobs:save(action, place)
    local made = self.setting.jobs[place].icon
    saveAction(action, { job = place }, type(made) == "number" and made or 0)
end

--- Why a job can't begin now, or nil.
function Jobs:refusal(place)
    return self:isFull() and "jobs_full" or refusalOfBarn(self.setting.jobs[place].needs)
end

--- False when nothing has begun. Then the player has read why.
function Jobs:start(place)
    local job, refusal = self.setting.jobs[place], self:refusal(place)
    if refusal then
        showNote(window.text(refusal))
        return false
    end
    takeFromBarn(job.needs)
    self.running[tostring(place)] = QMGameStateController:getServerTime() + job.minutes * 60
    self:save(self.startAction, place)
    return true
end

function Jobs:collect(place, from)
    self.running[tostring(place)] = nil
    self:save(self.collectAction, place)
    giveRewards(self.setting.jobs[place].gives, from)
end

--- Brings in all that is done.
function Jobs:collectAll(from)
    for place in ipairs(self.setting.jobs) do
        if self:secondsLeft(place) == 0 then self:collect(place, from) end
    end
end

--- What a window says of one job: what it takes, how long it still runs, or that it is done.
function Jobs:row(place, startCaption, began)
    local job, left = self.setting.jobs[place], self:secondsLeft(place)
    local row = { icon = job.icon, name = job.name and window.text(job.name) }
    if not left then
        row.note, row.goods = window.text("jobs_minutes", job.minutes), job.needs
        row.caption, row.refusal = startCaption, self:refusal(place)
        row.pressed = function()
            if self:start(place) and began then began(place) end
        end
    elseif left > 0 then
        row.ends, row.lasts = self.running[tostring(place)], job.minutes * 60
    else
        row.note, row.caption = window.text("jobs_done"), "jobs_collect"
        row.pressed = function(cell) self:collect(place, cell) end
    end
    return row
end

--- The rows of a window. `began` is called with the job that the player has started. Where somebody was led to one product,
--- the window has that alone.
function Jobs:rows(startCaption, began, product)
    local rows = {}
    for place, job in ipairs(self.setting.jobs) do
        if not product or job.icon == product then table.insert(rows, self:row(place, startCaption, began)) end
    end
    return #rows == 0 and product and self:rows(startCaption, began) or rows
end

--- The window of a house that makes things. `buttons` stand at its bottom.
function Jobs:showRecipes(house, title, caption, panel, buttons)
    local product = self.chosen
    self.chosen = nil
    window.list { name = self.feature, title = title, icon = house, panel = panel, buttons = buttons,
        rows = function() return self:rows(caption, nil, product) end }
end
