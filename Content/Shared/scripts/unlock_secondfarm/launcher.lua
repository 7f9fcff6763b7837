-- The sample farm has no scripts for the way to the island. This one is run to open it.

sayMissing()
