#pragma once

#include "Library/Platform/IApplication.h"

namespace Zentik
{
/// Reaches the application's Java side. Name and versions are asked for once.
class CApplication : public IApplication
{
public:
    const char* getAppName() override;
    const char* getMajorVersion() override;
    const char* getVersion() override;
    const char* getAppPath() override;
    const char* getCachePath() override;

    void shutdown() override;
    bool sendEmail(const char* subject, const char* body, const char* address) override;
    bool sendSMS(const char* text) override;
    void copyTextToClipBoard(const char* text) override;
    void getTextFromClipBoard(std::string& text) override;
    bool openURL(const char* url) override;
    bool invite(const char* title, const char* message, const char* link) override;
    const char* urlEncoding(const char* text, const char* allowed) override;

    /// Android has none.
    void setRootView(void*) {}
    void* getRootView() const { return nullptr; }

private:
    std::string m_appName;
    std::string m_majorVersion;
    std::string m_version;
    std::string m_cachePath;
};
}
