#pragma once

#include "Engine/Base/Object.h"

/// Keeps the player's tasks and their progress.
class CTaskService : public engine::Object
{
public:
    static CTaskService* instance();

    /// The farm is about to load anew.
    void setIsReloading(bool reloading);
};
