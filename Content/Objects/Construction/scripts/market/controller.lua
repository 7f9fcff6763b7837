--- The farm of a player from the market is on the screen.
function onVisitStrangerLoadFinished() end

--- The package that the market has sold most often, for its picture.
function market_getPkgId() return 0 end

--- The server's data: {"data": {"levels": {"normal", "rare"}}}.
function parseDataLua_market(text)
    marketLevels = cjson.decode(text).data.levels
end
