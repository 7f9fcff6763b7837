/*
 * Decides by parts of the path whether a layout file is rescaled.
 */
#include "Game/UI/Panel/LayoutReaderDelegator.h"

#include <algorithm>
#include <string_view>

namespace
{
bool hasAny(std::string_view path, std::initializer_list<std::string_view> marks)
{
    return std::any_of(marks.begin(), marks.end(), [&](std::string_view mark) { return path.find(mark) != path.npos; });
}
}

/// The game adds no classes of its own.
engine::Node* LayoutReaderDelegator::createCustomClassWithName(const char*, const char*)
{
    return nullptr;
}

bool LayoutReaderDelegator::panelResizeNecessary(const char* path)
{
    const std::string_view file = path ? path : "";
    const bool isDownloaded = hasAny(file, {"localItemResources", "com.zentik.meadowrun"});
    // A path with "localItemResources" gives false, but true if it also contains "fishing". A null
    // path counts as empty and gives true. Upper and lower case matter.
    return !isDownloaded || hasAny(file, {"Valentine", "fishing"});
}
