-- The sample farm has no scripts for the breeding of seeds. This one is run to open it.

sayMissing()
