#pragma once

namespace Zentik
{
/// Knows all scripted features and drives them together.
class CFeatureManager
{
public:
    virtual ~CFeatureManager() = default;
};
}
