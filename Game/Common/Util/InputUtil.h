#pragma once

/// The device's keyboard.
class InputUtil
{
public:
    static void setEnableKeyboardStateCheck(bool enabled);
};
