/*
 * Gathers what machine views share: a bar for refilling, the test for taps, places and icons,
 * sounds and the mastery popup. The bar queues a task with itself as the target; the start
 * callback begins a timer that keeps the queue's progress bar at the node's place, and the end
 * callback stops it. The other helpers keep no state of their own and reach the game through its
 * shared services.
 */
#include "Game/MapObject_NewMachine/NewMachineViewParts.h"

#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/GameState/ActionParameters.h"
#include "Game/Guide/CGuideLayer.h"
#include "Game/Guide/CGuideService.h"
#include "Game/Map/GameMap.h"
#include "Game/MapObject/TaskQueue.h"
#include "Game/MapObject_NewMachine/INewMachineController.h"
#include "Game/MapObject_NewMachine/NewMachine.h"
#include "Game/MapObject_NewMachine/NewMachineOutputLevelPopup.h"
#include "Game/Skill/SkillManager.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "engine-additions/TextureSet.h"

using engine::Node;
using engine::Point;

// The bar

NewMachineRefillBar* NewMachineRefillBar::create()
{
    return engine::autoreleased(new NewMachineRefillBar);
}

NewMachineRefillBar::~NewMachineRefillBar()
{
    // Queued tasks hold callbacks to this object, so they must go before it does, or the queue
    // would call into a destroyed bar.
    TaskQueue::instance()->removeAppropriateTaskObject(this);
}

void NewMachineRefillBar::showRefileProgressBar()
{
    // The position is this node's origin in world space at the moment of queuing. The timer
    // started in preInput corrects it later if the node moves.
    TaskQueue::instance()->addTask(
        {this, &NewMachineRefillBar::preInput}, {this, &NewMachineRefillBar::postInput}, GameScene::sharedInstance(),
        convertToWorldSpace({}), actionParameters({{"name", Zentik::localized("progressbar_title_refilling")}}), false);
}

void NewMachineRefillBar::preInput(engine::Object*)
{
    constexpr float interval = 0.1f;
    // Ten updates a second. The timer runs until postInput unschedules the same method.
    schedule({this, &NewMachineRefillBar::updateProgressBarPosition}, interval);
}

void NewMachineRefillBar::postInput(engine::Object*)
{
    unschedule({this, &NewMachineRefillBar::updateProgressBarPosition});
}

void NewMachineRefillBar::updateProgressBarPosition(float)
{
    // The node needs a parent while the timer runs. Under a hidden parent the queue's bar is left
    // at its last position.
    if (!getParent()->getHide())
        TaskQueue::instance()->updateProgressBarPosition(convertToWorldSpace({}));
}

// Taps

GameMap* NewMachineViewParts::getMap()
{
    return GameScene::sharedInstance()->getGameMapLayer();
}

int NewMachineViewParts::getMapState()
{
    const GameMap* const map = getMap();
    // Without a map the state counts as normal, so acceptsTaps is not blocked by the map.
    return map ? map->getState() : GameMapState_normal;
}

bool NewMachineViewParts::acceptsTaps(const INewMachineController* controller)
{
    constexpr int plantLesson = 3;
    const CGuideLayer* const guide = CGuideService::instance()->getGuideLayer();
    const int state = getMapState();
    // The controller must have an owner. Without a guide layer the lesson does not matter; with
    // one, step 3 refuses taps, as do map editing, plowing and a running skill.
    return controller->getOwner()->isInteractEnabled() && !(guide && guide->getCurrentStep() == plantLesson) &&
           state != GameMapState_mapEdit && state != GameMapState_plow &&
           !SkillManager::sharedInstance()->isRunningSkill();
}

// Pictures

Point NewMachineViewParts::getMiddle(const Node* node)
{
    // In the node's own coordinates: a node of 120 by 80 gives (60, 40), without regard to its
    // scale.
    const engine::Size size = node->getContentSize();
    return {size.width / 2, size.height / 2};
}

Point NewMachineViewParts::getPlace(const Node* node)
{
    return node ? node->convertToWorldSpace(getMiddle(node)) : Point();
}

float NewMachineViewParts::getItemScale(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An item without store data keeps its natural size.
    return item ? item->getScale() : 1;
}

engine::Sprite* NewMachineViewParts::createIcon(const char* path)
{
    // The switch is on just for this load. It ends off whatever it was before, so a caller that
    // needs it on must set it again.
    TextureSet::sharedInstance()->setEnable(true);
    engine::Sprite* const icon = CImageHelper::spriteByContext(path, 0.5f);
    TextureSet::sharedInstance()->setEnable(false);
    return icon;
}

// Sounds

void NewMachineViewParts::playStartSound(int itemId, bool always)
{
    constexpr int silent = 91; ///< of a hundred
    // Remainders 91 to 99 play the sound, about 9 calls in 100, while 90 stays silent. The number
    // is drawn before always is tested, so the random sequence advances in either case.
    if (engine::Random::next() % 100 >= silent || always)
        getApp()->getAudioService()->playEffect((std::to_string(itemId) + "_startWork.mp3").c_str());
}

void NewMachineViewParts::playFinishSound(int itemId)
{
    // Item 12 plays "12_finishWork.mp3". The temporary string lives until the call returns, so a
    // player that needs the name longer must copy it.
    getApp()->getAudioService()->playEffect((std::to_string(itemId) + "_finishWork.mp3").c_str());
}

// Mastery

void NewMachineViewParts::showMastery(Node* view, INewMachineController* controller,
                                      engine::Weak<NewMachineOutputLevelPopup>& popup, const Point& position,
                                      Node* outputPlace)
{
    if (!outputPlace)
        return;
    // The reference is weak, so it turns empty once the popup is gone, and the next call builds a
    // new one.
    if (!popup)
    {
        auto* const fresh = new NewMachineOutputLevelPopup(controller);
        // A failed init leaves the reference empty, and the method then ends without touching the
        // view.
        popup = engine::autoreleased(fresh, fresh->init());
        if (!popup)
            return;
        // Set at creation only. A later call with another position leaves an existing popup where
        // it is.
        popup->setPosition(position);
        view->addChild(popup);
    }
    // A popup already on screen is not shown anew, but the effect below plays for each gain.
    if (!popup->isVisible())
        popup->show();
    popup->playOutputExpGotEffect(outputPlace);
}
