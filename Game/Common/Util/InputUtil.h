#pragma once

/// The device's keyboard, for scripts.
class InputUtil
{
public:
    static void setEnableKeyboardStateCheck(bool enabled);
};
