#pragma once

#include "Engine/Base/Object.h"

namespace Zentik
{
/// Is told which button closed a native alert.
class IMessageBoxDelegate : public engine::Object
{
public:
    /// The first button is 0.
    virtual void onMessageBoxClosed(char button, int tag, void* userData) = 0;
};

/// A native alert with up to three buttons. It may be deleted as soon as it shows.
class IMessageBox : public engine::Object
{
public:
    /// A button without a text is left out. A delegate that is gone by then is not called.
    virtual void show(const char* title, const char* message, const char* button1, const char* button2,
                      const char* button3, int tag, void* userData, IMessageBoxDelegate* delegate) = 0;
    virtual void addButton(const char* text) = 0;
};
}
