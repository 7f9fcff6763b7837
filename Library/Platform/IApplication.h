#pragma once

#include <string>

namespace Zentik
{
/// The application's name, versions and folders, and what it can do outside itself.
class IApplication
{
public:
    virtual ~IApplication() = default;

    virtual const char* getAppName() = 0;
    virtual const char* getMajorVersion() = 0;
    virtual const char* getVersion() = 0;
    /// Where the packaged files lie; empty when they are no files.
    virtual const char* getAppPath() = 0;
    /// Where the application may write.
    virtual const char* getCachePath() = 0;

    virtual void shutdown() = 0;
    virtual bool sendEmail(const char* subject, const char* body, const char* address) = 0;
    virtual bool sendSMS(const char* text) = 0;
    virtual void copyTextToClipBoard(const char* text) = 0;
    virtual void getTextFromClipBoard(std::string& text) = 0;
    virtual bool openURL(const char* url) = 0;
    virtual bool invite(const char* /*title*/, const char* /*message*/, const char* /*link*/) { return false; }

    /// Keeps the allowed characters as they are; null stands for the usual ones. The result lasts until the end of the
    /// frame, and is null when there is none.
    virtual const char* urlEncoding(const char* text, const char* allowed) = 0;
};
}
