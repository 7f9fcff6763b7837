#pragma once

#include "Engine/Scene/ColorNode.h"

#include <string>

namespace engine
{

class ShaderProgram;
class Sprite;
class SpriteFrame;
class Texture;

/// A picture that stretches to any size: its corners keep theirs, its edges and centre fill the rest.
class NineSliceSprite : public ColorNode
{
public:
    /// The cap insets are the stretched centre, in points of the frame from its top left. Empty: the middle third.
    static NineSliceSprite* create();
    static NineSliceSprite* create(SpriteFrame* frame, const Rect& capInsets = {});
    static NineSliceSprite* create(const std::string& file, const Rect& capInsets = {});
    static NineSliceSprite* create(Texture* texture, const Rect& capInsets = {});
    static NineSliceSprite* createWithFrameName(const std::string& name, const Rect& capInsets = {});

    NineSliceSprite();
    ~NineSliceSprite() override;

    bool init() override;
    virtual bool initWithFrame(SpriteFrame* frame, const Rect& capInsets = {});

    /// Takes another picture. Size and insets stay; only the first one brings its size.
    virtual void setSpriteFrame(SpriteFrame* frame);
    SpriteFrame* getSpriteFrame() const { return m_frame.get(); }
    Texture* getTexture() const;
    Rect getSpriteRect() const;

    void setCapInsets(const Rect& insets);
    Rect getCapInsets() const { return m_capInsets; }
    // The widths of the four borders that are not stretched.
    void setInsetLeft(float inset);
    float getInsetLeft() const;
    void setInsetRight(float inset);
    float getInsetRight() const;
    void setInsetTop(float inset);
    float getInsetTop() const;
    void setInsetBottom(float inset);
    float getInsetBottom() const;

    void setPreferredSize(const Size& size) { setContentSize(size); }
    Size getPreferredSize() const { return getContentSize(); }

    void setGrayMode(bool gray) override;
    ShaderProgram* getShaderProgram() const override;
    void setShaderProgram(ShaderProgram* program) override;
    bool isOpacityModifiesColor() const override;
    void draw() override;

protected:
    void displayedColorChanged() override;

private:
    struct Borders
    {
        float left, right, top, bottom;
    };

    Borders borders() const;
    void setBorders(const Borders& borders);

    Ref<SpriteFrame> m_frame;
    Ref<Sprite> m_picture; ///< the frame unstretched; it knows how a frame is drawn
    Rect m_capInsets;
};

}
