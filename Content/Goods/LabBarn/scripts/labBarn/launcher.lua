-- The sample farm has no scripts for the laboratory's barn. This one is run to open it.

sayMissing()
