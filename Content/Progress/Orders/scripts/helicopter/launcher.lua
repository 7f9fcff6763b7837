-- The sample farm has no scripts for the helicopter's orders. This one is run to open it.

sayMissing()
