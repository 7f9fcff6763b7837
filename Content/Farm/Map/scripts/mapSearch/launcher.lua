-- This is run to find something on the farm: it shows one of each kind, by name.

require("mapSearch/places")

local objects, found = CGameMapHelper:checkObjsByName(""), {}
for place = 0, objects:count() - 1 do table.insert(found, objects:objectAtIndex(place).m_areaData) end
table.sort(found, function(one, other) return one:getName() < other:getName() end)

local ids = {}
for _, record in ipairs(found) do table.insert(ids, record:getId()) end
showPlaces("map_search_title", ids)
