-- The sample farm has no scripts for offers of coins. This one is run to open them.

sayMissing()
