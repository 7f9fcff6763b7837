#pragma once

#include "Library/Util/Lasting.h"

#include <cstdint>
#include <map>

/// A group of players who chat together.
class Group
{
private:
    static inline constinit Zentik::Lasting<std::map<int64_t, Group*>> ms_groupMap;
};
