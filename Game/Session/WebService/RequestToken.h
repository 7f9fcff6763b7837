#pragma once

#include <string>

/// Signs the values of a farm action, joined without separators, with the word shared with the server.
std::string requestToken(const std::string& values);
