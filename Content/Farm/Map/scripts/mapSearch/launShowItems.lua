-- What a butterfly house lives on.

require("mapSearch/places")

function showListItems(flowers)
    showPlaces("map_search_flowers", flowers)
end
