#pragma once

// Ask the gallery script. 0 and false without it.

/// The item that is being registered.
int getCurrentProcessItemID();
/// Rewards wait.
bool isGalleryRewarding();
/// The key is "state", "startTime", "registerDuration" or "itemId".
int getGalleryItemData(int itemId, const char* key);
int getSelfGalleryLevel();
int getNeighborGalleryLevel();
