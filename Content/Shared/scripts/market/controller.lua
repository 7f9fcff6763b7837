--- The farm of a player from the market is on the screen.
function onVisitStrangerLoadFinished()
    print("market: the customer has arrived")
end
