--- Airships carry goods to the other farm.

function action.addTransferQueue(p, time)
    local ships, setting = player.transfer.ships, player.transfer.setting
    if ships[p.ship] then error("the ship has left already") end
    consume(p.item, setting.load)
    ships[p.ship] = { item = p.item, count = setting.arrives, scene = p.to, done = time + setting.seconds }
    return p.item
end

function action.getFromTransferQueue(p)
    local ships = player.transfer.ships
    local ship = ships[p.ship] or error("the ship has brought nothing")
    store(ship.item, ship.count)
    ships[p.ship] = nil
    return ship.item
end
