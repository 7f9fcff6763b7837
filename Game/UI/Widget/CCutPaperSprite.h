#pragma once

#include "Engine/Render/Sprite.h"

/// Draws its picture as cut from paper of one colour.
class CCutPaperSprite : public engine::Sprite
{
public:
    static CCutPaperSprite* create(const char* file);
    static CCutPaperSprite* createWithSpriteFrame(engine::SpriteFrame* frame);

    CCutPaperSprite();

    void setCutPaperMode(bool on);
    /// The paper's; the sprite keeps its own.
    void setColor(const engine::Color3B& color) override;
    const engine::Color3B& getCutPaperColor() const { return m_cutPaperColor; }
    void draw() override;

private:
    bool m_isCutPaper = false;
    engine::Color3B m_cutPaperColor{255, 0, 255};
};
