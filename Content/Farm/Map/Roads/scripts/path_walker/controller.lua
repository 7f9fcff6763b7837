-- A dog walks about the farm's paths, from one piece to another.

local mapLoaded = 5
local homeFarm = 1
local pointsPerSecond = 45
local dogTag = 20261227

local walk -- to another piece of the paths

--- "walk" or "wait".
local function play(dog, animation)
    dog:playAnimation(animation, 0.1, -1, 0, 0, "", "", true, true, true)
end

--- Takes the walker along the path that its finder has found, which runs from the end to the beginning.
local function follow(walker)
    local steps = {}
    local dog, finder = walker.dog, walker.finder
    local from = walker.area:convertToScreen(walker.x, walker.y)
    play(dog, "walk")
    for i = finder:getPathPointSize() - 1, 0, -1 do
        local tile = finder:getPathPoint(i)
        local to = walker.area:convertToScreen(tile.x, tile.y)
        local width, height = to.x - from.x, to.y - from.y
        -- Points lie as far apart as crossings. On each tile between them other houses hide the dog.
        local tiles = math.max(math.abs(tile.x - walker.x), math.abs(tile.y - walker.y))
        local first, last = walker.x + walker.y, tile.x + tile.y
        for step = 1, tiles do
            local part = step / tiles
            table.insert(steps, CallFunction:create(function()
                dog:setScaleX(width > 0 and -1 or 1)
                dog:setZOrder(math.floor(first + (last - first) * part))
            end))
            table.insert(steps, MoveTo:create(math.sqrt(width ^ 2 + height ^ 2) / tiles / pointsPerSecond,
                Point(from.x + width * part, from.y + height * part)))
        end
        walker.x, walker.y = tile.x, tile.y
        from = to
    end
    table.insert(steps, CallFunction:create(function() play(dog, "wait") end))
    table.insert(steps, Delay:create(2))
    table.insert(steps, CallFunction:create(function() walk(walker) end))
    dog:runAction(Sequence:create(steps))
end

walk = function(walker)
    local target = PetConnectCheck:sharedInstance():getWanderingPos(walker.x, walker.y, false, false)
    if target.x < 0 then
        walker.dog:removeFromParent() -- the path below it has gone
        return
    end
    walker.finder:findPath(walker.x, walker.y, target.x, target.y)
    follow(walker)
end

--- On friends' farms the player may not want to see it.
local function isWelcome()
    local session = GlobalData:instance()
    return session:isMyFarm() or session:getConfigData():getShowNpcAndPetInNeighbor()
end

local function start(arguments)
    local check = PetConnectCheck:sharedInstance()
    local path = check:getAreaBaseByKind("road")
    if arguments[1] ~= homeFarm or not path or not isWelcome() then
        return
    end
    check:getConnectedRoads(path) -- looks at the farm anew
    local place = check:getWanderingPosByArea(path, false, false)
    if place.x < 0 then
        return
    end
    local map = GameScene:sharedFirstInstance():getGameMapLayer()
    local area = map:getMainMapArea()
    local dog = QMAnimationBone:create(QMAnimationBone:getAvailableBonePath("walking_dog"), "walking_dog")
    dog:setPosition(area:convertToScreen(place.x, place.y))
    area:addChild(dog, place.x + place.y, dogTag)
    local finder = PathFinder:new_local(map:getMapWidth(), map:getMapHeight())
    walk({ dog = dog, area = area, finder = finder, x = place.x, y = place.y })
end

-- Before the log-in the scripts are loaded one by one, and again afterwards.
if onGameMoment then
    onGameMoment(mapLoaded, start)
end
