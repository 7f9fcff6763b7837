#pragma once

/// A black veil over the window that darkens the sky.
class DarkeningOverlay
{
public:
    /// Takes the size of the window. The step is what one tick adds or takes away; alpha goes from 0 to 255.
    void init(int alpha, int step);

    int getAlpha() const { return m_alpha; }
    void setAlpha(int alpha);
    int getStep() const { return m_step; }
    void setStep(int step) { m_step = step; }
    void draw();

private:
    int m_alpha = 0;
    int m_step = 0;
};
