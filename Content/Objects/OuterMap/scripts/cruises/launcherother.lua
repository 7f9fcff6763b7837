-- A friend's cruiser. The sample has only the player's own.

sayMissing()
