#pragma once

#include <string>

/// Turns the readable source of a layout (JSON) into MessagePack. False when no layout may look so.
bool compileLayout(const std::string& source, std::string& compiled, std::string& problem);

/// Turns the source of an older panel layout into the property list that its reader takes.
bool compilePanel(const std::string& source, std::string& compiled, std::string& problem);
