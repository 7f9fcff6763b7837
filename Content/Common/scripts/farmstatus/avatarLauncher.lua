-- The sample farm has no scripts for the choice of portraits. This one is run to open it.

sayMissing()
