#pragma once

#include "Game/Loading/SplashAble.h"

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
};
