-- The sample farm has no scripts for the search on the farm. This one is run to open it.

sayMissing()
