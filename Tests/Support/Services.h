#pragma once

#include "Framework/Engine/CEngine.h"

/// An engine object with the framework's services, for tests that need them. While it stands, getEngine() and
/// getLibraryGlobal() give it. What a test registers or installs before it asks for a service wins.
class Services : public Zentik::CEngine
{
public:
    Services()
    {
        install();
        init();
    }
    ~Services() override { Zentik::CEngine::cleanup(); }
};
