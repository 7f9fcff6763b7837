--- Airships carry goods to the other farm.

function action.addTransferQueue(p, time)
    local ships = player.transfer.ships
    if ships[p.ship] then error("the ship has left already") end
    consume(p.item, p.count)
    ships[p.ship] = { item = p.item, count = math.floor(p.count * 1.2), scene = p.to, done = time + 60 }
    return p.item
end

function action.getFromTransferQueue(p)
    local ships = player.transfer.ships
    local ship = ships[p.ship] or error("the ship has brought nothing")
    store(ship.item, ship.count)
    ships[p.ship] = nil
    return ship.item
end
