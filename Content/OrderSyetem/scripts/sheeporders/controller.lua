-- What the order board knows: the orders that the server has sent.

SheepOrders = SheepOrders or { orders = {} }

function parseOrderData(data)
    SheepOrders.orders = data or {}
end

function parseRefreshOrder(data)
    SheepOrders.orders = data or SheepOrders.orders
end
