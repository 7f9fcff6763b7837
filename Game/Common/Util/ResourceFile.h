#pragma once

#include <string>

/// Where to load a file from: its download or, without one, its own name, which the search paths find.
std::string locateResource(const std::string& file);
