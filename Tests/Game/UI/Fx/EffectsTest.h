#pragma once

#include "Engine/Render/Sprite.h"
#include "Game/UI/Fx/FX.h"
#include "Tests/Support/PanelTest.h"

#include <gtest/gtest.h>

/// A green stage with the pictures and programs of the effects.
class EffectsTest : public PanelTest
{
protected:
    EffectsTest() { FX::initFxResource(); }

    engine::Sprite* add(const char* frame, float x, float y)
    {
        engine::Sprite* const sprite = engine::Sprite::createWithFrameName(frame);
        sprite->setPosition(x, y);
        stage.add(sprite);
        return sprite;
    }
};
