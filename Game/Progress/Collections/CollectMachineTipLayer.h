/*
 * Declares a tip layer that receives download signals through has_slots and swaps its waiting
 * animation for the picture.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Explains which producers drop a collect machine's item.
class CollectMachineTipLayer : public CBaseLayer, public engine::has_slots
{
public:
    /// Null without its layout.
    static CollectMachineTipLayer* create(int collectId);

    using CBaseLayer::init;
    bool init(int collectId);
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void internetImageReady(const char* path, const char* name, const char* group) override;

protected:
    void menuCallback(engine::Object* sender);

private:
    void showPicture(const char* path);

    int m_collectId = 0;
    // Not owned here: the node lives in the layout, which init adds as a child of this layer.
    engine::Weak<engine::Node> m_content;
};
