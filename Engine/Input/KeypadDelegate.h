#pragma once

namespace engine
{
/// Hears the back key of the device.
class KeypadDelegate
{
public:
    virtual ~KeypadDelegate() = default;

    virtual void keyBackClicked() {}
};
}
