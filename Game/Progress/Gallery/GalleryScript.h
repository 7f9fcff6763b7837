#pragma once

#include "Engine/Script/LuaStack.h"

// Ask the gallery script. 0 and false without it.

/// The item that is being registered.
int getCurrentProcessItemID();
/// Rewards wait.
bool isGalleryRewarding();
/// The key is "state", "startTime", "registerDuration" or "itemId".
int getGalleryItemData(int itemId, const char* key);
int getSelfGalleryLevel();
int getNeighborGalleryLevel();

/// Calls any other function of it. The answer is 0 when the feature is off or the call fails, which the log tells.
engine::LuaValue askGallery(const char* function, const engine::LuaValue::List& parameters = {});
/// The same for a function without an answer.
void tellGallery(const char* function, const engine::LuaValue::List& parameters);
