-- The sample farm has no prizes on the fortune wheel. This one is run to open it.

sayMissing()
