#pragma once

#include "Engine/Platform/Log.h"
#include "engine-additions/MSSTLContainer.h"

/// Reads a field of a record, and names the one that can't be read.
template <class T> bool loadField(MSBufWrapper& buffer, T&& field, const char* label)
{
    if (buffer.Load(field))
        return true;
    engine::logLine(engine::LogLevel::Debug, "Serialize", "Failed to load %s", label);
    return false;
}
