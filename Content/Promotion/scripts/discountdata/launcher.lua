-- The sample farm has no panel of offers. This one is run to open it.

sayMissing()
