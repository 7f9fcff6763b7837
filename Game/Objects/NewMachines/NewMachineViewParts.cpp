/*
 * Gives the views of a machine what they share: a bar that follows a refill, the check for taps,
 * placed pictures, sounds and the mastery popup. The bar hands the task queue two callbacks; the
 * first starts a timer that moves the queue's progress bar along with the node, the second stops
 * it. The free functions keep no state: the caller holds the weak reference to the popup, and the
 * pictures go to the area they are added to.
 */
#include "Game/Objects/NewMachines/NewMachineViewParts.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/NewMachines/INewMachineController.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineOutputLevelPopup.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/Pieces.h"
#include "engine-additions/TextureSet.h"

#include <algorithm>

using engine::Node;
using engine::Point;

// The bar

NewMachineRefillBar* NewMachineRefillBar::create()
{
    return engine::autoreleased(new NewMachineRefillBar);
}

NewMachineRefillBar::~NewMachineRefillBar()
{
    // The task holds callbacks bound to this bar, so the bar must leave the queue before it is
    // gone.
    TaskQueue::instance()->removeAppropriateTaskObject(this);
}

void NewMachineRefillBar::showRefileProgressBar()
{
    TaskQueue::instance()->addTask(
        {this, &NewMachineRefillBar::preInput}, {this, &NewMachineRefillBar::postInput}, GameScene::sharedInstance(),
        convertToWorldSpace({}), actionParameters({{"name", Zentik::localized("progressbar_title_refilling")}}), false);
}

void NewMachineRefillBar::preInput(engine::Object*)
{
    constexpr float interval = 0.1f;
    schedule({this, &NewMachineRefillBar::updateProgressBarPosition}, interval);
}

void NewMachineRefillBar::postInput(engine::Object*)
{
    unschedule({this, &NewMachineRefillBar::updateProgressBarPosition});
}

void NewMachineRefillBar::updateProgressBarPosition(float)
{
    // Needs a parent, whose hidden state decides. While the parent is hidden the progress bar
    // stays at its last place.
    if (!getParent()->getHide())
        TaskQueue::instance()->updateProgressBarPosition(convertToWorldSpace({}));
}

// Taps

int NewMachineViewParts::getMapState()
{
    const GameMap* const map = mapOnScreen();
    return map ? map->getState() : GameMapState_normal;
}

bool NewMachineViewParts::acceptsTaps(const INewMachineController* controller)
{
    constexpr int plantLesson = 3;
    const CGuideLayer* const guide = CGuideService::instance()->getGuideLayer();
    const int state = getMapState();
    // Each condition can refuse by itself: a locked owner, the planting step of the guide, map
    // editing, plowing, or a skill under way. Without a guide layer its step is not asked for.
    return controller->getOwner()->isInteractEnabled() && !(guide && guide->getCurrentStep() == plantLesson) &&
           state != GameMapState_mapEdit && state != GameMapState_plow &&
           !SkillManager::sharedInstance()->isRunningSkill();
}

// Pictures

Point NewMachineViewParts::getPlace(const Node* node)
{
    return node ? node->convertToWorldSpace(middleOf(*node)) : Point();
}

float NewMachineViewParts::getItemScale(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An item without store data keeps its natural size.
    return item ? item->getScale() : 1;
}

engine::Sprite* NewMachineViewParts::addToMiddle(Node* area, const std::string& frame)
{
    engine::Sprite* const sprite = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str());
    sprite->setPosition(middleOf(*area));
    area->addChild(sprite);
    return sprite;
}

void NewMachineViewParts::addMaterials(Node* area, const std::string& frameStart, std::span<const int> materials)
{
    constexpr int onlyOnePicture = -1; ///< the tag of an area that shows the newest material alone
    // With materials {5, 7}, an area tagged -1 starts at i = 1 and gets only the frame ending in
    // "7_1.png". Other areas get "5_0.png" and "7_1.png". Nothing is added for an empty input.
    const bool isAlone = area->getTag() == onlyOnePicture && !materials.empty();
    for (size_t i = isAlone ? materials.size() - 1 : 0; i < materials.size(); ++i)
        addToMiddle(area, frameStart + std::to_string(materials[i]) + "_" + std::to_string(i) + ".png");
}

// Needs at least one entry, though the first may be null or without a parent; then nothing
// changes. The parent's child order decides the levels, not the order of the places: the first
// match gets 11, the next 12. Other children keep theirs.
void NewMachineViewParts::orderTray(std::span<const engine::Ref<Node>> places)
{
    int level = 11; // the effects behind the products have 10
    const Node* const parent = places.front() ? places.front()->getParent() : nullptr;
    if (!parent)
        return;
    for (engine::Object* const child : *parent->getChildren())
        if (std::find(places.begin(), places.end(), child) != places.end())
            static_cast<Node*>(child)->setZOrder(level++);
}

engine::Sprite* NewMachineViewParts::createIcon(const char* path)
{
    // Lasts until the return, so that the sprite is made while the switch is in force.
    const AtlasSwitch atlas;
    return CImageHelper::spriteByContext(path, 0.5f);
}

// Sounds

void NewMachineViewParts::playStartSound(int itemId, bool always)
{
    constexpr int silent = 91; ///< of a hundred
    // Remainders from 91 to 99 play, so about nine starts in a hundred are heard unless the caller
    // insists.
    if (engine::Random::next() % 100 >= silent || always)
        getApp()->getAudioService()->playEffect((std::to_string(itemId) + "_startWork.mp3").c_str());
}

void NewMachineViewParts::playFinishSound(int itemId)
{
    getApp()->getAudioService()->playEffect((std::to_string(itemId) + "_finishWork.mp3").c_str());
}

// Mastery

void NewMachineViewParts::showMastery(Node* view, INewMachineController* controller,
                                      engine::Weak<NewMachineOutputLevelPopup>& popup, const Point& position,
                                      Node* outputPlace)
{
    if (!outputPlace)
        return;
    // The reference is weak and the view owns the popup. Once the view has let go of it, the next
    // call makes a new one. The position counts only at that moment; a popup that still exists
    // stays where it is.
    if (!popup)
    {
        auto* const fresh = new NewMachineOutputLevelPopup(controller);
        popup = engine::autoreleased(fresh, fresh->init());
        if (!popup)
            return;
        popup->setPosition(position);
        view->addChild(popup);
    }
    if (!popup->isVisible())
        popup->show();
    popup->playOutputExpGotEffect(outputPlace);
}
