-- The sample farm has no scripts for the VIP programme. This one is run to open it while gems are on sale.

sayMissing()
