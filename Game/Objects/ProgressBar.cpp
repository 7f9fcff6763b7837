/*
 * Builds a small bar from sprites and fills it on a timer over the given duration. createView
 * makes the parts that the ticks use, so it has to run before startAnimation schedules
 * updateProgressBar. Each tick raises the percentage and moves the bar along with the machine of
 * its task, if there is one. The tick after the bar is full takes it off its parent and then sends
 * one of the two signals, while invalidate stops it without any.
 */
#include "Game/Objects/ProgressBar.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>

using engine::Sprite;

namespace
{
constexpr float longTask = 3; ///< seconds; longer ones count every percent
constexpr int full = 99;
}

ProgressBar::ProgressBar(float duration, const std::string& title) : m_duration(duration), m_title(title) {}

ProgressBar::~ProgressBar() = default;

void ProgressBar::createView()
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    textures->loadTextureSheet("soilstatusui.plist");
    Sprite* const background = textures->spriteWithFrameNameSafe("panelui_status_0_new.png");
    const engine::Size size = background->getContentSize();
    background->setAnchorPoint({0.5f, 0});
    addChild(background);
    FX::addRotatingGearToNode(background, screen->adjustedX(-10), screen->adjustedY(10), 360);

    // The background is centred on x = 0, so its left edge is at minus half its width. The parts
    // are laid from there to the right, each moving x on by its own width.
    float x = screen->adjustedX(3) - size.width / 2;
    const auto addPart = [this, textures, screen, &x](const char* frame)
    {
        Sprite* const part = textures->spriteWithFrameNameSafe(frame);
        part->setAnchorPoint({});
        part->setPosition(x, screen->adjustedY(4.5f));
        addChild(part);
        x += part->getContentSize().width;
        return part;
    };
    addPart("panelui_status_l_new.png");
    m_fill = addPart("panelui_status_m_new.png");
    // The anchor is the lower left corner, so scaling makes the fill grow to the right from the
    // left cap.
    m_fill->setScaleX(0);
    // Lets the right cap overlap the end of the fill.
    x -= screen->adjustedX(2);
    m_rightCap = addPart("panelui_status_r_new.png");
    m_rightCap->setScale(0);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    m_titleLabel = engine::Label::create("", font.fontFile, static_cast<float>(font.size - 4));
    m_titleLabel->setColor({70, 22, 0});
    m_titleLabel->setPosition(0, screen->adjustedY(2) + size.height / 2);
    addChild(m_titleLabel, 3);
}

void ProgressBar::setTaskObject(TaskObject* task)
{
    m_taskObject = task;
}

void ProgressBar::startAnimation()
{
    // A task of 10 s ticks every 0.1 s by 1 percent, one of 2 s also every 0.1 s but by 5. The
    // steps here must match those in updateProgressBar.
    const float steps = m_duration >= longTask ? 100 : 20;
    schedule({this, &ProgressBar::updateProgressBar}, m_duration / steps);
}

void ProgressBar::invalidate()
{
    unschedule({this, &ProgressBar::updateProgressBar});
    removeProgressBar();
}

void ProgressBar::removeProgressBar()
{
    removeFromParent();
}

void ProgressBar::updateProgressBar(float)
{
    if (m_progress >= full)
    {
        // Leaving the parent may drop the last reference, yet the task and the signals are still
        // needed below.
        const engine::Ref<ProgressBar> keep(this);
        invalidate();
        if (m_taskObject)
            taskCompleteSignal(m_taskObject);
        else
            completeSignal();
        return;
    }
    m_progress = std::min(full, m_progress + (m_duration >= longTask ? 1 : 5));
    if (m_progress == full)
        m_rightCap->setScale(1);
    if (!m_title.empty())
        m_titleLabel->setString(m_title);
    m_fill->setScaleX(static_cast<float>(m_progress) * 0.01f);

    // Without a task, or with a start that is no machine, both casts give null and the bar stays
    // where it is.
    engine::Object* const target = m_taskObject && m_taskObject->start ? m_taskObject->start.getObject() : nullptr;
    if (auto* const input = dynamic_cast<MachineInput*>(target))
        setPosition(input->getProgressBarPosition());
    else if (auto* const output = dynamic_cast<MachineOutput*>(target))
        setPosition(output->getProgressBarPosition());
}

engine::Point progressBarPlaceOf(const AreaBase& object)
{
    constexpr float aboveTheMiddle = 0.2f; ///< in heights of the picture
    engine::Point place = object.getPosition();
    if (const Sprite* const picture = object.m_baseSprite)
    {
        const float height = Zentik::CGraphicsUtil::convertSizeToPixels(picture->getContentSize()).height;
        place += picture->getPosition() + engine::Point(0, height * aboveTheMiddle);
    }
    // The sum is in the space of the object's parent, so an object without one gets it back
    // unconverted.
    return object.getParent() ? object.getParent()->convertToWorldSpace(place) : place;
}
