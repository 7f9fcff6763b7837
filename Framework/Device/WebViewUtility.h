#pragma once

#include "Framework/Device/IWebViewUtility.h"

namespace Zentik
{
/// Opens and closes the web view through Java.
class WebViewUtility : public IWebViewUtility
{
public:
    void openURL(const char* url, const engine::Rect& frame, bool flag) override;
    void close() override;
};
}
