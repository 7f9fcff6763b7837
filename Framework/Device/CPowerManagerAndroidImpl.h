#pragma once

#include "Framework/Device/CPowerManager.h"

namespace Zentik
{
/// Reads and sets the screen's brightness through Java.
class CPowerManagerAndroidImpl : public CPowerManager
{
public:
    float getBrightness() override;
    void setBrightness(float brightness) override;
    bool isSupport() override { return true; }
};
}
