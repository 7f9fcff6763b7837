#pragma once

/// Title text of the lab barn's level-up.
inline constexpr const char* strLeveupTitle = "TTTT";
