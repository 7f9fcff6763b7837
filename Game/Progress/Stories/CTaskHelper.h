#pragma once

#include <map>
#include <string>

/// Counts pets by asking the pet scripts.
class CTaskHelper
{
public:
    static int getPetNumOnRoad();
    /// At this level or above.
    static int getPetNumEGLevel(int level);
};

/// Adds the pairs of a text like "stage:2,flower_id:77". The text may be null.
void propertiesToMap(const char* text, std::map<std::string, std::string>& properties);
/// Whether what happened in the garden is what a subtask requires.
bool isPropertiesMatchForGarden(const std::map<std::string, std::string>& required,
                                const std::map<std::string, std::string>& event);
