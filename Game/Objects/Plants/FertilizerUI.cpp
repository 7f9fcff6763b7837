/*
 * Shows an item with a limited number of uses as a picture on the map, with the uses left written
 * on it, and makes it the map's selection when tapped. The constructor builds the picture, the
 * ground behind the number and the label; updateCountLabel then refreshes the text from the
 * record. The counters "uses" and "times_used" live in the record, so nothing is counted here. A
 * touch goes through began, moved and ended: the first clears touchMoved, the second sets it, and
 * the last acts only while it is still clear.
 */
#include "Game/Objects/Plants/FertilizerUI.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"

namespace
{
/// Where the number stands, from the middle of the picture, and its colour.
struct NumberLook
{
    const char* name;
    engine::Point place;
    engine::Color3B color;
};
constexpr engine::Color3B white{255, 255, 255};
constexpr engine::Color3B brown{88, 33, 0};
constexpr NumberLook numberLooks[] = {{"Super Fertilizer", {1, -20}, white},
                                      {"Organic Fertilizer", {0, -17}, brown},
                                      {"Super Watering Can", {-3, -25}, white},
                                      {"Watering Can", {-3, -20}, brown}};
// Stands for names that the table lacks, so findNumberLook can hand out a reference in every case.
constexpr NumberLook otherLook{"", {0, -17}, white};

const NumberLook& findNumberLook(const std::string& name)
{
    // The table holds text keys, so each is translated before it is compared: the record's name
    // must be in the language now in use to match.
    for (const NumberLook& look : numberLooks)
        if (name == Zentik::localized(look.name))
            return look;
    return otherLook;
}
}

FertilizerUI::FertilizerUI(AreaData* record) : AreaBase(record)
{
    constexpr float fontSize = 13;
    constexpr float enlarged = 1.5f; ///< the farm is seen from afar
    const std::string picture =
        QMUtils::getDocumentResourcePath(false, getId()) + "/" + std::to_string(getId()) + "/1.png";
    m_baseSprite = getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet(picture.c_str(), false);
    // The label stays null after this return, which is why updateCountLabel tests it.
    if (!m_baseSprite)
        return;
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite);
    m_baseSprite->setPosition(static_cast<float>(record->getOffsetX()), static_cast<float>(record->getOffsetY()));
    m_baseSprite->setScale(scale);
    addChild(m_baseSprite);

    const NumberLook& look = findNumberLook(record->getName());
    const engine::Size size = m_baseSprite->getContentSize();
    m_pUsesLabel = engine::Label::create("", "Arial-BoldMT", fontSize);
    m_pUsesLabel->setAnchorPoint({0.5f, 0.5f});
    // The label is a child of the picture and takes on its scale, so that scale is divided out:
    // with a picture at 0.5 and a label at 1, it gets 3 and shows at 1.5.
    m_pUsesLabel->setScale(enlarged * m_pUsesLabel->getScale() / scale);
    m_pUsesLabel->setPosition(size.width / 2 + look.place.x, size.height / 2 + look.place.y / scale);
    m_pUsesLabel->setColor(look.color);
    // A white number gets the dark ground and a brown one the light ground. The ground is added
    // before the label so that the number is drawn over it.
    engine::Sprite* const ground = makeSprite(look.color == white ? "number_dark.png" : "number_light.png");
    ground->setPosition(m_pUsesLabel->getPosition());
    ground->setScale(1 / scale);
    m_baseSprite->addChild(ground);
    m_baseSprite->addChild(m_pUsesLabel);
    // The label was created empty, so it needs its first text here.
    updateCountLabel();
    initBobbing();
}

FertilizerUI::~FertilizerUI() = default;

void FertilizerUI::updateCountLabel()
{
    // With 5 uses of which 2 are spent, it shows 3.
    if (m_pUsesLabel)
        m_pUsesLabel->setString(
            std::to_string(m_areaData->getIntValue("uses") - m_areaData->getIntValue("times_used")));
}

bool FertilizerUI::canConsume() const
{
    return m_areaData->getIntValue("times_used") < m_areaData->getIntValue("uses");
}

void FertilizerUI::consumeItemByCount(int count)
{
    // Nothing here compares the sum with "uses", so the caller must keep count within what is
    // left. canConsume only tells that at least one use remains.
    m_areaData->setIntValue("times_used", m_areaData->getIntValue("times_used") + count);
    updateCountLabel();
}

void FertilizerUI::showRespectiveTips()
{
    const std::string kind = m_areaData->getKind();
    // Both fertilizer kinds share one tip and the kettle has its own; other kinds show none.
    const bool isFertilizer = kind == "fertilizer" || kind == "reward_fertilizer";
    if (!isFertilizer && kind != "kettle")
        return;
    engine::Node* const hud = GameScene::getSceneByType(getOwnerScene())->getHUDLayer();
    TipUiUtils* const tip =
        hud ? TipUiUtils::getTip(Zentik::localized(isFertilizer ? "popup_fertilize" : "popup_water_unable")) : nullptr;
    if (tip)
        hud->addChild(tip);
}

// Touches: a tapped one is what the player uses next

bool FertilizerUI::isAreaBaseTouched(const engine::Point& point)
{
    return isTouched(point) || isInBoundingBox(point);
}

bool FertilizerUI::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // A refused touch brings no moved or ended call, so touchMoved needs its reset only after this
    // test.
    if (!AreaBase::ccTouchBegan(touch, event) || AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    touchMoved = false;
    mapOf(this)->setAreaBaseHandledTouch(true);
    return true;
}

void FertilizerUI::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void FertilizerUI::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    GameMap* const map = mapOf(this);
    // On a neighbour's farm a tap ends with this text: nothing is selected and the base class does
    // not get the end of the touch.
    if (!touchMoved && GlobalData::instance()->isNeighbor())
        return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
    if (!touchMoved && map)
    {
        const int state = map->getState();
        if (state == GameMapState_normal || state == GameMapState_seed || state == GameMapState_special_event)
        {
            // Item and object are set before the signal goes out, so a listener that asks the map
            // finds the new selection.
            map->setSelectedItemId(getId());
            map->setSelectionObject(this);
            getApp()->getEventCenter()->sigMapStateChanged(GameMapState_special_event);
            showRespectiveTips();
        }
        // This stands outside the test of the state, so special events are reported in the other
        // states as well.
        if (m_areaData->getType() == "special_events")
            map->onMapObjSelected(this);
    }
    AreaBase::ccTouchEnded(touch, event);
}
