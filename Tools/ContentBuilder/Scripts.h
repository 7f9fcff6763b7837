#pragma once

#include <filesystem>
#include <string>

/// Throws ContentProblem, with the file and line, for a script that Lua can't read.
void checkScript(const std::filesystem::path& file, const std::string& script);
