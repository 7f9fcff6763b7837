-- The sample farm has no scripts for offers of gems. This one is run to open them.

sayMissing()
