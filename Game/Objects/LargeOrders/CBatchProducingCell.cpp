/*
 * Draws one place of the batch list and follows its batch through the states Waiting, Running,
 * Ready and Stored. A cell built with a state gets its producer icon, bar and marks at once; an
 * empty one has just its two frames until a state is set. The countdown then reads the progress
 * from the state, redraws the bar and tells the producer when the batch starts running and when it
 * is done. Moving the producer into a warehouse halts this, and moving it out starts again from
 * Waiting.
 */
#include "Game/Objects/LargeOrders/CBatchProducingCell.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <utility>

using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Keeps the check mark above the producer icon, which addProducer may replace later, and above the
// bar.
constexpr int markLevel = 2;

// The position is given in fractions of the parent's content size, so the parent must have its
// size before this is called.
Sprite* addAt(engine::Node* parent, const char* name, float x, float y)
{
    Sprite* const sprite = makeSprite(name);
    const Size& size = parent->getContentSize();
    sprite->setPosition(x * size.width, y * size.height);
    parent->addChild(sprite);
    return sprite;
}

std::string getProgressText(int done, int count)
{
    return std::to_string(done) + "/" + std::to_string(count);
}
}

CBatchProducingCell::CBatchProducingCell(CBatchProducingState* state, const Size& size) : m_state(state)
{
    // Must come first, because addAt places the frames by this size.
    setContentSize(size);
    m_normalFrame = addAt(this, "Batch_panel1.png", 0.5f, 0.5f);
    m_focusedFrame = addAt(this, "Batch_panel0.png", 0.5f, 0.5f);
    // Both frames lie on top of each other. This one starts transparent, and setCellFocused fades
    // between them.
    m_focusedFrame->setOpacity(0);
    if (!m_state)
        return;
    // Has to be known before addProducer, which grays the icon of a stored producer.
    m_status = m_state->isMachineInWarehouse() ? Stored : Waiting;
    addProducer(makeProducerIcon());
    initValidCell();
}

CBatchProducingCell::~CBatchProducingCell() = default;

CBatchProducingState* CBatchProducingCell::getBatchProducingState() const
{
    return m_state;
}

bool CBatchProducingCell::isCellEmpty() const
{
    return !m_state;
}

// What a batch shows

void CBatchProducingCell::initValidCell()
{
    // The bar comes before the check mark, since addCheckMark does nothing without it.
    addBatchProduceStatusUI();
    if (m_state->getScene() != currentScene())
        addFarmBadge();
    // The status stays Waiting here even if the batch is done. The next countdown moves it to
    // Ready and informs the producer, and its own call for a mark finds this one and returns.
    if (m_state->isReadyForCollect())
        addCheckMark(false);
}

/// Below the progress bar.
Point CBatchProducingCell::getProducerPlace() const
{
    // A frame 200 high puts the icon 24 below the frame's centre.
    constexpr float lowered = 0.12f;
    return m_normalFrame->getPosition() - Point(0, lowered * m_normalFrame->getContentSize().height);
}

IconNode* CBatchProducingCell::makeProducerIcon() const
{
    // The icon is returned without a parent, so that the caller can put it into the cell or let it
    // fly there first.
    constexpr float widthPart = 0.7f;
    constexpr float heightPart = 0.62f;
    const Size& room = m_normalFrame->getContentSize();
    IconNode* const icon = IconNode::create({widthPart * room.width, heightPart * room.height});
    icon->setIcon(IconType_Item, m_state->getProducerId());
    return icon;
}

void CBatchProducingCell::addProducer(IconNode* icon)
{
    // A cell holds one producer icon at most, so the former one leaves before the new one takes
    // its place.
    if (m_producer)
        m_producer->removeFromParent();
    m_producer = icon;
    icon->setPosition(getProducerPlace());
    icon->setGrayMode(m_status == Stored);
    addChild(icon);
}

void CBatchProducingCell::addBatchProduceStatusUI()
{
    constexpr float half = 0.5f;
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    m_bar = addAt(this, "panelui_status_0_new.png", half, 0.76f);
    m_bar->setScale(half);
    // This is the size before scaling. The parts are children of the bar and shrink with it, so
    // they are placed in unscaled units.
    const Size& size = m_bar->getContentSize();

    const auto addPart = [this, &size](const char* name, float x)
    {
        constexpr float height = 0.28f;
        Sprite* const part = makeSprite(name);
        // With the anchor at the left edge, the middle part grows to the right when showProgress
        // stretches it.
        part->setAnchorPoint({0, 0});
        part->setPosition(x, height * size.height);
        m_bar->addChild(part);
        return part;
    };
    const float left = screen->adjustedX(2);
    const Sprite* const start = addPart("panelui_status_l_new.png", left);
    // Overlaps the start piece by one adjusted unit, which leaves no gap between them. The end
    // piece below gets its real position from showProgress.
    m_barMiddle = addPart("panelui_status_m_new.png", left + start->getContentSize().width - screen->adjustedX(1));
    m_barEnd = addPart("panelui_status_r_new.png", left);
    m_barEnd->setScaleX(1.2f);

    constexpr float productPart = 0.7f;
    Sprite* const holder = addAt(m_bar, "panelui_image_collect0.png", 0.1f, half);
    holder->setScale(1.2f);
    const Size& room = holder->getContentSize();
    IconNode* const product = IconNode::create({productPart * room.width, productPart * room.height});
    product->setIcon(IconType_Item, m_state->getProductId());
    product->setPosition(room.width / 2, room.height / 2);
    holder->addChild(product);

    // The caption is built with the full count, such as 10/10, so its room is measured for the
    // longest text before the real progress replaces it.
    const int count = m_state->getProductCount();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    font.size = static_cast<int>(screen->adjustedFontSize(12));
    engine::Label* const label =
        makeCaption(getProgressText(count, count), font, {0.8f * size.width, 0.9f * size.height});
    label->enableStroke({0, 0, 0}, 1);
    label->setPosition(0.55f * size.width, half * size.height);
    // Hidden until the cell is focused or a batch is started in it.
    label->setVisible(false);
    m_bar->addChild(label);
    m_progressLabel = label;
    // Must follow the creation of the middle part, the end part and the label, as showProgress
    // uses them unchecked.
    showProgress();
}

/// The batch runs on the other farm.
void CBatchProducingCell::addFarmBadge()
{
    const bool isAtHome = m_state->getScene() == SceneTypeDefault;
    addAt(this, isAtHome ? "panelui_if.png" : "panelui_island.png", 0.1f, 0.2f)->setScale(0.5f);
}

void CBatchProducingCell::showProgress()
{
    // The value is used as a fraction. At 0.59 with 10 products the middle part is stretched to
    // 0.59, the end piece sits at that point, and the text is 5/10, because the 5.9 is cut off.
    const float progress = m_state->getProgressPercentage();
    const int count = m_state->getProductCount();
    m_barMiddle->setScaleX(progress);
    m_barEnd->setPositionX(m_barMiddle->getPositionX() + progress * m_barMiddle->getContentSize().width);
    m_progressLabel->setString(getProgressText(static_cast<int>(progress * static_cast<float>(count)), count));
}

void CBatchProducingCell::addCheckMark(bool animated)
{
    if (m_checkMark || !m_bar)
        return;
    constexpr float size = 0.4f;
    m_checkMark = makeSprite("icon_greenri.png");
    // Half the scaled width leads from the bar's centre to its right end: 200 wide at scale 0.5
    // gives 50.
    m_checkMark->setPosition(m_bar->getPosition() + Point(m_bar->getContentSize().width * m_bar->getScaleX() / 2, 0));
    m_checkMark->setScale(size);
    addChild(m_checkMark, markLevel);
    if (!animated)
        return;
    // Starts at 0.2, grows to 0.4 while fading in, then springs to 0.3.
    m_checkMark->setScale(size / 2);
    m_checkMark->setOpacity(0);
    m_checkMark->runAction(engine::Sequence::create(
        {engine::Parallel::create({engine::FadeIn::create(0.2f), engine::ScaleTo::create(0.2f, size)}),
         engine::Ease::create(engine::ScaleTo::create(0.5f, 0.3f), engine::Curve::ElasticOut)}));
}

// Time

void CBatchProducingCell::batchProducingCountDown()
{
    // Relies on the order of the enum: Ready and Stored come after Running, so finished and stored
    // batches are left alone.
    if (!m_state || m_status > Running || !m_bar)
        return;
    showProgress();
    CBatchProducingLayer* const list = CBatchProducingLayer::getInstance();
    AreaBase* const producer = getProducer();
    // Only the change from Waiting to Running starts the producer's animations; later seconds just
    // redraw the bar.
    if (!m_state->isReadyForCollect())
    {
        if (m_status == Running)
            return;
        m_status = Running;
        if (auto* const maker = dynamic_cast<MakerUI*>(producer))
            maker->checkAndAddAnimations();
        else if (auto* const machine = dynamic_cast<NewMachine*>(producer))
            machine->checkAndAddAnimations();
        return;
    }
    // Set before the producer is told, and it makes the next countdown return at the top, so the
    // end is handled once.
    m_status = Ready;
    addCheckMark(true);
    if (auto* const maker = dynamic_cast<MakerUI*>(producer))
        maker->batchProducingFinished();
    else if (auto* const machine = dynamic_cast<NewMachine*>(producer))
        machine->batchProducingFinished();
    if (!std::exchange(m_isCounted, true)) // else its producer was in a warehouse meanwhile
        controllers()->getBatchProducingController()->increaseCurrentFinished();
    // The list may be closed. The producer and the controller have been told by then, and just the
    // list's own button and indicator are left out.
    if (!list)
        return;
    list->updateLightningBtn();
    list->updateIndicator();
}

void CBatchProducingCell::machineMoveIntoWarehouse()
{
    // Stops the countdown for this cell until the producer comes out again.
    m_status = Stored;
    if (m_producer)
        m_producer->setGrayMode(true);
}

void CBatchProducingCell::machineMoveOutofWarehouse()
{
    // The next countdown starts the producer's animations again, or reports the end if the batch
    // is ready by then.
    m_status = Waiting;
    if (m_producer)
        m_producer->setGrayMode(false);
}

// The cell in the middle of the list

void CBatchProducingCell::setCellFocused(bool focused)
{
    // The cell grows and the frames cross-fade over the same time, so that they end together.
    constexpr float seconds = 0.2f;
    runAction(engine::ScaleTo::create(seconds, focused ? 1.1f : 1));
    m_focusedFrame->runAction(engine::FadeTo::create(seconds, focused ? 255 : 0));
    m_normalFrame->runAction(engine::FadeTo::create(seconds, focused ? 0 : 255));
    adjustProgressLabelVisibility(focused);
}

void CBatchProducingCell::adjustProgressLabelVisibility(bool visible)
{
    // An empty cell has no label, yet it can be focused too.
    if (m_progressLabel)
        m_progressLabel->setVisible(visible);
}
