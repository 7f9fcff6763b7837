-- The sample farm has no scripts for the cooking festival. This one is run to open it.

sayMissing()
