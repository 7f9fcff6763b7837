#pragma once

#include "Engine/Platform/Log.h"
#include "engine-additions/MSSTLContainer.h"

/// Reads a field of a record, and names the one that can't be read. Records inside a record do so by themselves.
template <class T> bool loadField(MSBufWrapper& buffer, T&& field, const char* label)
{
    if (buffer.Load(field))
        return true;
    if constexpr (!std::is_base_of_v<MSSerialize, std::remove_reference_t<T>>)
        engine::logLine(engine::LogLevel::Debug, "Serialize", "Failed to load %s", label);
    return false;
}
