#pragma once

#include "Game/Offers/Ads/IVideoAdProvider.h"

#include <map>
#include <string>

namespace Zentik
{
/// Rewarded videos of a network whose Java class says when one is there, and when it was watched.
class CJavaVideoProvider : public IVideoAdProvider
{
public:
    void getInfo(std::map<std::string, std::string>&) override {}
    void play() override;
    void stop() override {}
    void refreshStatus() override;
    bool isReady() const override { return m_isAdAvailable; }
    virtual void setIsAdAvailable(bool available) { m_isAdAvailable = available; }

    // What the Java classes tell, on the main thread. It is about the provider in use, if there is one.

    static void onVideoStatus(bool available);
    static void onVideoWatched();

protected:
    explicit CJavaVideoProvider(const char* javaClass) : m_javaClass(javaClass) {}

private:
    const char* const m_javaClass;
    bool m_isAdAvailable = false;
};
}
