-- The sample farm has no scripts for the beauty shop's recipes. This one is run to open it.

sayMissing()
