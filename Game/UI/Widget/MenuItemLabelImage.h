#pragma once

#include "Engine/Menu/MenuItemImage.h"

namespace engine
{
class Label;
}

/// A picture button with a caption fitted to it.
class MenuItemLabelImage : public engine::MenuItemImage
{
public:
    static MenuItemLabelImage* create(const char* text, const char* font, float fontSize, engine::Node* normal,
                                      engine::Node* selected, engine::Node* disabled, engine::MenuHandler handler);
    static MenuItemLabelImage* create(const char* text, const char* font, float fontSize, engine::Node* normal,
                                      engine::Node* selected);
    static MenuItemLabelImage* create(const char* text, const char* font, float fontSize, engine::Node* normal,
                                      engine::Node* selected, engine::MenuHandler handler);
    bool initFromNormalSprite(const char* text, const char* font, float fontSize, engine::Node* normal,
                              engine::Node* selected, engine::Node* disabled, engine::MenuHandler handler);

    engine::Label* getLabel() const;
    /// Shrinks the caption until it fits the width; 0 is the item's own.
    void setTextString(const char* text, float width);
    /// The colour has no effect.
    void setTextString(const char* text, const engine::Color3B& color);
    void setTextColor(const engine::Color3B& color);

    /// Looks the same under a finger.
    void setUnchangeColor(bool unchanging) { m_unchanging = unchanging; }
    bool isUnchangeColor() const { return m_unchanging; }
    /// Makes the pictures of the selected and disabled look from the normal one.
    virtual void updateSelectedFrame(bool disabledGrey);
    virtual int getExtraTag() const { return m_extraTag; }
    virtual void setExtraTag(int tag) { m_extraTag = tag; }

    void selected() override;
    void unselected() override;

private:
    engine::Weak<engine::Label> m_label;
    int m_extraTag = 0;
    bool m_unchanging = false;
};
