/*
 * Drives Vungle's videos through its Java class and receives the answers. A provider gives Java
 * its own address as a handle, which comes back with the callbacks. A callback may arrive after
 * its provider has been destroyed, so the handle is looked up in a set of living providers, which
 * the constructor and the destructor keep up to date.
 */
#include "Game/Offers/Ads/CVungleAndroidImpl.h"

#include "Engine/Platform/Java.h"

#include <set>

namespace Zentik
{
static constexpr const char* javaClass = "com/zentik/meadowrun/VungleController";

/// Those that Java may name.
static std::set<CVungleAndroidImpl*>& getProviders()
{
    // The set is never deleted, so a provider destroyed while the program ends can still take
    // itself out.
    static auto* const providers = new std::set<CVungleAndroidImpl*>;
    return *providers;
}

/// Null for one that has gone.
static CVungleAndroidImpl* find(jlong handle)
{
    // The handle is compared as a number and not dereferenced, since it may point to a destroyed
    // object.
    for (CVungleAndroidImpl* const provider : getProviders())
        if (reinterpret_cast<intptr_t>(provider) == handle)
            return provider;
    return nullptr;
}

static void finish(jlong handle, const std::map<std::string, std::string>& reward)
{
    // An answer for a provider that has gone, or that has no delegate, is dropped silently.
    const CVungleAndroidImpl* const provider = find(handle);
    if (provider && provider->getDelegate())
        provider->getDelegate()->onAdFinished(reward);
}

// A std::string can't be made from null, so a null id becomes an empty one.
CVungleAndroidImpl::CVungleAndroidImpl(const char* appId) : m_appId(appId ? appId : "")
{
    // Registration comes before setHandler, so find knows the address by the time Java can send it
    // back. The handler in turn is set before refreshStatus starts Java's init.
    getProviders().insert(this);
    if (!engine::java::getEnvironment())
        return;
    engine::java::run(javaClass, "setHandler", static_cast<int64_t>(reinterpret_cast<intptr_t>(this)));
    refreshStatus();
}

CVungleAndroidImpl::~CVungleAndroidImpl()
{
    getProviders().erase(this);
}

void CVungleAndroidImpl::play()
{
    if (engine::java::getEnvironment())
        engine::java::run(javaClass, "play");
}

void CVungleAndroidImpl::stop()
{
    if (engine::java::getEnvironment())
        engine::java::run(javaClass, "stop");
}

void CVungleAndroidImpl::refreshStatus()
{
    if (engine::java::getEnvironment())
        engine::java::run(javaClass, "init", m_appId);
}

bool CVungleAndroidImpl::isReady() const
{
    return engine::java::getEnvironment() && engine::java::call(javaClass, "isVideoAvailable", false);
}
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_VungleController_nativeRewardCallback(JNIEnv* environment,
                                                                                                  jclass, jlong handle,
                                                                                                  jstring type,
                                                                                                  jint amount)
{
    // The amount travels as text, 5 as "5", because the delegate takes a map of strings.
    Zentik::finish(handle, {{"ad_reward_type", engine::java::text(environment, type)},
                            {"ad_reward_amount", std::to_string(amount)}});
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_VungleController_nativeVideoStart(JNIEnv*, jclass,
                                                                                              jlong handle)
{
    if (Zentik::CVungleAndroidImpl* const provider = Zentik::find(handle))
        provider->setPlayeringVideoAd(true);
}

extern "C" JNIEXPORT void JNICALL Java_com_zentik_meadowrun_VungleController_nativeVideoEnd(JNIEnv*, jclass,
                                                                                            jlong handle,
                                                                                            jboolean completed)
{
    // A video that was broken off isn't reported to the delegate.
    if (completed)
        Zentik::finish(handle, {});
}
