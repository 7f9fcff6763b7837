-- The sample farm has no scripts for the workshop's recipes. This one is run to open it.

sayMissing()
