#pragma once

#include "Engine/Files/Files.h"
#include "Engine/Scene/ColorLayer.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"
#include "engine-additions/TextureSet.h"

#include <gtest/gtest.h>

/// A stage as green as the farm, with the pictures, layouts and texts that panels share.
class PanelTest : public testing::Test
{
protected:
    PanelTest()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        services->getLocalizationManager()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
        // As on a farm that has loaded: small pictures show at once.
        TextureSet::sharedInstance()->switchMode();
        stage.add(engine::ColorLayer::create({143, 201, 79, 255}));
    }

    const GameServices services;
    Stage stage{{1138, 640}};
};
