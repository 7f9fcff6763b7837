#pragma once

#include "Library/Net/HTTP/IWebRequestDelegate.h"

/// Checks the version anew when a server answer demands it, and shows the update panel.
class VersionCheckDelegate : public Zentik::IWebRequestDelegate
{
public:
    explicit VersionCheckDelegate(bool force) : m_isForced(force) {}

    /// Takes the place of a check that is still under way.
    static void showVersionUpdate(bool force);
    void getVersionAndCheck();

    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

private:
    int m_retries = 3; ///< that are left
    bool m_isForced;
};
