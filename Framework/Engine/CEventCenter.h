#pragma once

#include "Engine/Base/Signal.h"

namespace Zentik
{
/// Tells views that a picture they asked for has arrived, or won't: its path, name and kind.
class CEventCenter
{
public:
    virtual ~CEventCenter() = default;

    sigslot::signal3<const char*, const char*, const char*> imageResourceDownloaded;
    sigslot::signal3<const char*, const char*, const char*> imageResourceDownloadFailed;
};
}
