--- Opens the market: it can grow.
MarketLevelupController:sharedInstance():tryLevelUp("normal")
