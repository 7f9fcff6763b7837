#pragma once

#include "Game/Session/Loading/SplashAble.h"

#include <cstdint>

/// The health advice of the Chinese edition. It stays for three seconds.
class ChineseSplashLayer : public SplashAble
{
public:
    static ChineseSplashLayer* create();
    ChineseSplashLayer() : SplashAble(nullptr) {}

    void show() override;

protected:
    void removeChinaInfo(float);
    void onChinaInfoRemoved();

private:
    int64_t m_shownAt = 0; ///< server time, seconds
};
