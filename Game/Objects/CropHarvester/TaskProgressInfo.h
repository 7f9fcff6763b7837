#pragma once

#include <string>

/// One collected product of a batch, for the progress of tasks.
struct TaskProgressInfo
{
    std::string itemId;
    int count = 0;
    std::string properties; ///< "producerId:" and the producer's item id
};
