#pragma once

namespace engine
{
/// Hears the back and menu keys of the device.
class KeypadDelegate
{
public:
    virtual ~KeypadDelegate() = default;

    virtual void keyBackClicked() {}
    virtual void keyMenuClicked() {}
};
}
