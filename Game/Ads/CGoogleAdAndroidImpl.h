/*
 * Declares a video provider whose state is one ad unit and two flags. Readiness is whatever was
 * last written with setIsAdAvailable, and a second flag notes whether a request has started. The
 * flags do not affect each other, so whoever changes one has to update the other where needed.
 */
#pragma once

#include "Game/Ads/IVideoAdProvider.h"

#include <map>
#include <string>

namespace Zentik
{
/// Rewarded videos of Google.
class CGoogleAdAndroidImpl : public IVideoAdProvider
{
public:
    // The pointer must not be null, because m_adUnitId is a std::string built from it. The text is
    // copied, so the caller's buffer may go away afterwards.
    explicit CGoogleAdAndroidImpl(const char* adUnitId);

    // Leaves the map as it was passed, so earlier entries remain in it.
    void getInfo(std::map<std::string, std::string>&) override {}
    void play() override;
    void stop() override {}
    void refreshStatus() override;
    // Reads the field directly and not through getIsAdAvailable, so overriding that getter in a
    // subclass does not change what isReady says.
    bool isReady() const override { return m_isAdAvailable; }
    virtual bool getIsAdAvailable() const { return m_isAdAvailable; }
    virtual void setIsAdAvailable(bool value) { m_isAdAvailable = value; }
    virtual bool getIsRequestStarted() const { return m_isRequestStarted; }
    // Does not touch availability: after setIsAdAvailable(true) and then
    // setIsRequestStarted(true), isReady still gives true.
    virtual void setIsRequestStarted(bool value) { m_isRequestStarted = value; }

private:
    std::string m_adUnitId;
    // Plain bools without a lock, so writing one on a callback thread while another thread reads
    // it would be a data race.
    bool m_isAdAvailable = false;
    bool m_isRequestStarted = false;
};
}
