open_market()
