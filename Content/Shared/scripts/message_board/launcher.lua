-- The sample farm has no scripts for the message board. This one is run to open it.

sayMissing()
