#pragma once

#include "Framework/Device/IMessageBox.h"

namespace Zentik
{
/// Shows a native alert through Java.
class CMessageBox : public IMessageBox
{
public:
    void show(const char* title, const char* message, const char* button1, const char* button2, const char* button3,
              int tag, void* userData, IMessageBoxDelegate* delegate) override;
    /// Does nothing: show() takes all buttons.
    void addButton(const char*) override {}
};
}
