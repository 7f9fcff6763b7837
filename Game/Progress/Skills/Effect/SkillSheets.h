#pragma once

#include <string>

/// Where a file of the skills lies: it may have been downloaded, or come with the game.
std::string findSkillFile(const char* file);
void loadSkillSheet(const char* sheet);
