#pragma once

#include "Engine/Base/Object.h"

#include <algorithm>
#include <vector>

// Lists of nodes that are on stage, for AutoRemoveLabel and AutoRemoveSprite.

/// A node that is ready for leave isn't in the list.
template <class T> void unrecord(std::vector<T*>& list, T* node)
{
    if (node->getReadyForLeave())
        return;
    node->setReadyForLeave(true);
    const auto place = std::find(list.begin(), list.end(), node);
    if (place != list.end())
        list.erase(place);
}

template <class T> void record(std::vector<T*>& list, T* node)
{
    unrecord(list, node);
    list.push_back(node);
    node->setReadyForLeave(false);
}

/// Takes all nodes of the list off the stage. One may take others with it.
template <class T> void removeRecorded(std::vector<T*>& list)
{
    const std::vector<engine::Ref<T>> nodes(list.begin(), list.end());
    list.clear();
    for (const engine::Ref<T>& node : nodes)
    {
        if (node->getReadyForLeave())
            continue;
        node->setReadyForLeave(true);
        node->removeFromParent();
    }
}
