#pragma once

#include "Engine/Scene/ColorNode.h"

namespace engine
{

class ShaderProgram;
class Sprite;

/// Shows a part of a sprite: a bar that fills, or a hand that sweeps around like on a clock.
class ProgressTimer : public ColorNode
{
public:
    enum class Type
    {
        Radial,
        Bar
    };

    /// The sprite gives the picture, the size and the first colour.
    static ProgressTimer* create(Sprite* sprite);

    ProgressTimer();
    ~ProgressTimer() override;

    virtual bool initWithSprite(Sprite* sprite);

    Sprite* getSprite() const { return m_sprite.get(); }

    void setType(Type type) { m_type = type; }
    Type getType() const { return m_type; }

    /// 0 to 100; anything beyond is cut.
    void setPercentage(float percentage);
    float getPercentage() const { return m_percentage; }

    /// Radial only: sweeps counter-clockwise.
    void setReverse(bool reverse) { m_reverse = reverse; }
    bool isReverse() const { return m_reverse; }

    /// Where a bar starts and a hand turns, as fractions of the size.
    void setMidpoint(const Point& midpoint) { m_midpoint = midpoint; }
    Point getMidpoint() const { return m_midpoint; }

    /// How much of each axis grows with the percentage: (1, 0) fills from side to side, (0, 1) up or down.
    void setBarChangeRate(const Point& rate) { m_barChangeRate = rate; }
    Point getBarChangeRate() const { return m_barChangeRate; }

    void setGrayMode(bool gray) override;
    ShaderProgram* getShaderProgram() const override;
    void setShaderProgram(ShaderProgram* program) override;
    bool isOpacityModifiesColor() const override;
    void draw() override;

protected:
    void displayedColorChanged() override;

private:
    void drawBar();
    void drawRadial();

    Ref<Sprite> m_sprite;
    Point m_midpoint = {0.5f, 0.5f};
    Point m_barChangeRate = {1, 1};
    Type m_type = Type::Radial;
    float m_percentage = 0;
    bool m_reverse = false;
};

}
