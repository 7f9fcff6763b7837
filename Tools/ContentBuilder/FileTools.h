#pragma once

#include <filesystem>
#include <string>

/// Both throw ContentProblem. Writing makes the folders on the way, and refuses a file that is there.
std::string readFile(const std::filesystem::path& file);
void writeFile(const std::filesystem::path& file, const std::string& bytes);

/// MD5, as 32 hexadecimal digits.
std::string digestOf(const std::string& bytes);
