-- The sample farm has no scripts for the timed events. This one is run when the player taps the circus.

sayMissing()
