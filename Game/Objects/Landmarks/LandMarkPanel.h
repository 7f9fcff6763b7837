#pragma once

#include "Game/UI/Alert/QMCheckWindow.h"

namespace engine
{
class Sprite;
}

/// Remembers whether to ask about this landmark again.
class LandMarkDelegate : public QMCheckWindowDelegate, public engine::Object
{
public:
    explicit LandMarkDelegate(int itemId) : m_itemId(itemId) {}

    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;

protected:
    int m_itemId;
};

/// Announces the development points that a landmark brings, or asks whether to place it again.
class LandMarkPanel : public QMCheckWindow
{
public:
    /// Whether there was something to show.
    static bool show(int itemId, LandMarkDelegate* delegate, bool firstTime);

    LandMarkPanel(const char* content, QMCheckWindowDelegate* delegate, const char* title, const char* checkText,
                  const char* caption, int developPoints);

    /// Makes it the announcement.
    void adjust();
    void addDpUpAnimation();

protected:
    void clickedButtonAtAtIndex(int index) override;

    int m_developPoints;
    bool m_isFirstTime = false;

private:
    bool m_isAnswered = false;
    engine::Weak<engine::Sprite> m_icon; ///< of the announced points
};
