#pragma once

#include <string>

namespace engine
{

/// Tells the device's text view how many characters it may take.
void setKeyboardLenLimitJNI(int limit);

/// Lets the device's text view watch its keyboard while something is typed.
void setEnableKeyboardStateCheck(bool enabled);

/// What the engine asks of the surface that shows it.
class Surface
{
public:
    /// False without a Java side. The keyboard's coming and going is then told by TextInput itself.
    static bool openKeyboard();
    static bool closeKeyboard();
    static void editBoxCall(const std::string& name, const std::string& value);
};

}
