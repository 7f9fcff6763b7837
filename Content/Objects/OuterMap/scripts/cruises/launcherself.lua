-- The sample farm has no scripts for the cruiser. This one is run to open it.

sayMissing()
