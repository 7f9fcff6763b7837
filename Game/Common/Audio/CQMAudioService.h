#pragma once

#include "Framework/Audio/CAudioService.h"

/// Keeps the two sound switches the same on device and server.
class CQMAudioService : public Zentik::CAudioService
{
public:
    /// A service that has loaded its switches. The caller owns it.
    static CQMAudioService* create();

    void loadConfig() override;
    void saveConfig() override;
};
