#pragma once

#include "Game/Common/Scripting/CLuaHelper.h"

// Surprise trees collect like the machines, but how they grow and what they bring lies in their script.

bool isSurpriseTree(int itemId);

/// Tells the script what happens, and gives its answers: so many, or none when it doesn't know the command.
CLuaHelper::Values tellSurpriseTree(const char* command, const CLuaHelper::Values& arguments = {}, int answers = 0);

/// A question for yes or no. The fallback stands in for no answer.
bool askSurpriseTree(const char* question, const CLuaHelper::Values& arguments = {}, bool fallback = false);
