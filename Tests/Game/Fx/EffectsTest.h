/*
 * Gives the effect tests a real stage with loaded pictures and compiled programs. The constructor
 * adds the search paths before anything is loaded by name, prepares the graphics context, the
 * sprite sheet and the effect resources, and lays a coloured background under everything. Tests
 * then place sprites with add() and run or photograph the stage.
 */
#pragma once

#include "Engine/Files/Files.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/ColorLayer.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Fx/FX.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

/// A green stage with the pictures and programs of the effects.
class EffectsTest : public testing::Test
{
protected:
    EffectsTest()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
        FX::initFxResource();
        stage.add(engine::ColorLayer::create({143, 201, 79, 255}));
    }

    engine::Sprite* add(const char* frame, float x, float y)
    {
        engine::Sprite* const sprite = engine::Sprite::createWithFrameName(frame);
        sprite->setPosition(x, y);
        stage.add(sprite);
        return sprite;
    }

    // Declared before the stage, so the services are built first and destroyed after it.
    const GameServices services;
    Stage stage{{1138, 640}};
};
