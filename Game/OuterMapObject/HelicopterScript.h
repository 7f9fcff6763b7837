#pragma once

/// The tile that unlocks the heliport, counted from 1. The scripts are asked while `tile` is 0.
int getPortBindingTile(int& tile);
/// The item that the helicopter brings. 0 for none.
int getRewardingItemId();
