#pragma once

#include "Framework/UI/CUIContext.h"

namespace Zentik
{
/// Has texts measured by the Java side.
class CUIContextAndroid : public CUIContext
{
public:
    engine::Size getActualContentSize(const char* text, const char* font, int size,
                                      const engine::Size& constraint) override;
    bool isUTF8String(const char* buffer, int length) override;
};
}
