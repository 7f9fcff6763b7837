-- The sample farm has no scripts for daily quests. This one is run to open it.

sayMissing()
