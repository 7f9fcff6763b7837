/*
 * Keeps a child that draws the machine and passes orders on to it. The child is chosen by whose
 * farm is shown, whether the machine is finished and the resource type of the item. Orders and
 * questions become named events with a list of Any values; dispatchViewEvent looks up the finished
 * view by its tag, and one table of handlers serves both of its possible classes. Without a
 * finished view, orders are dropped and questions get a default value. The controller is
 * registered as an observer and hears when the view is built, entered, rotated or left.
 */
#include "Game/Objects/NewMachines/NewMachineView.h"

#include "Engine/Scene/Director.h"
#include "Engine/Skeleton/SkeletonAnimation.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Objects/NewMachines/INewMachineController.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineCompleteView.h"
#include "Game/Objects/NewMachines/NewMachineIncompleteView.h"
#include "Game/Objects/NewMachines/NewMachineNeighborView.h"
#include "Game/Objects/NewMachines/NewMachineSpineView.h"
#include "Game/Session/Application/GameApplication.h"

#include <functional>
#include <map>
#include <string_view>

using engine::Node;
using engine::Point;
using Arguments = std::vector<Any>;
using Ids = std::vector<int>;

namespace
{
/// What the child is drawn from; it is also its tag.
enum Resource : int
{
    // Used as a tag only. The other two are also compared with the item's getResType, so their
    // numbers have to agree with the store data.
    NeighborPicture = -1,
    LayoutFile = 0,
    Skeleton = 1
};

// The two views of a finished machine name these apart.

void rotated(NewMachineCompleteView& view)
{
    view.onRotate();
}

void rotated(NewMachineSpineView& view)
{
    view.rotate();
}

/// What each event asks of the view.
template <class View> Any handle(View& view, const std::string& name, const Arguments& arguments)
{
    using Handler = std::function<Any(View&, const Arguments&)>;
    // Wraps a call without a result so that it returns an empty Any; orders and questions can then
    // share one table.
    const auto order = [](const auto& call) -> Handler
    {
        return [call](View& target, const Arguments& a)
        {
            call(target, a);
            return Any();
        };
    };
    // Built once for each View type, at the first event. The handlers index the arguments without
    // checking their number, so count, order and types must match the sender: update_input reads
    // an int, a vector of int and a bool.
    static const std::map<std::string_view, Handler> handlers{
        {"pause", order([](View& v, const Arguments&) { v.pause(); })},
        {"resume", order([](View& v, const Arguments&) { v.resume(); })},
        {"on_rotate", order([](View& v, const Arguments&) { rotated(v); })},
        {"on_work_speedup", order([](View& v, const Arguments& a) { v.onWorkSpeedUp(AnyCast<int>(a[0])); })},
        {"play_output_fx", order(
                               [](View& v, const Arguments&)
                               {
                                   // Played before the view is asked, so the sound doesn't depend
                                   // on whether the view shows an effect.
                                   getApp()->getAudioService()->playEffect("collect_product.mp3");
                                   v.playGotOutputEffectIfNeed();
                               })},
        {"pre_play_cons_anim", order([](View& v, const Arguments&) { v.prePlayConstructionAnimation(); })},
        {"update_option", order([](View& v, const Arguments& a) { v.updateOption(AnyCast<int>(a[0])); })},
        {"update_input", order([](View& v, const Arguments& a)
                               { v.updateInput(AnyCast<int>(a[0]), AnyCast<Ids>(a[1]), AnyCast<bool>(a[2])); })},
        {"update_output", order([](View& v, const Arguments& a) { v.updateOutput(AnyCast<Ids>(a[0])); })},
        {"update_animals", order([](View& v, const Arguments& a) { v.updateAnimals(AnyCast<int>(a[0])); })},
        {"start_working",
         order([](View& v, const Arguments& a) { v.startWorking(AnyCast<int>(a[0]), AnyCast<int>(a[1])); })},
        {"start_batch_working",
         order([](View& v, const Arguments& a) { v.startBatchWorking(AnyCast<int>(a[0]), AnyCast<int>(a[1])); })},
        {"finish_working", order([](View& v, const Arguments&) { v.finishWorking(); })},
        {"quick_finish_working", order([](View& v, const Arguments&) { v.quickFinishWorking(); })},
        {"set_enable_io", order([](View& v, const Arguments& a) { v.setEnableInputOutput(AnyCast<bool>(a[0])); })},
        {"set_anim_fake", order([](View& v, const Arguments& a) { v.setCCBAnimFakeMode(AnyCast<bool>(a[0])); })},
        {"get_option_area", [](View& v, const Arguments&) { return Any(v.getOptionArea()); }},
        {"get_option_pos", [](View& v, const Arguments&) { return Any(v.getMachineOptionScreenPosition()); }},
        {"get_input_pos",
         [](View& v, const Arguments& a) { return Any(v.getMachineInputScreenPositon(AnyCast<int>(a[0]))); }},
        {"get_output_pos", [](View& v, const Arguments&) { return Any(v.getMachineOutputScreenPosition()); }},
        {"get_output_area_pos", [](View& v, const Arguments&) { return Any(v.getMachineOutputAreaScreenPos()); }},
    };
    // An unknown name is no error: it gives an empty Any, just as an order does.
    const auto found = handlers.find(name);
    return found == handlers.end() ? Any() : found->second(view, arguments);
}

template <class View> Any handleFor(Node* node, const std::string& name, const Arguments& arguments)
{
    // Gives null for a missing node as well as for one of another class, and the event is then
    // dropped.
    auto* const view = dynamic_cast<View*>(node);
    return view ? handle(*view, name, arguments) : Any();
}

/// The value of that type, or its default.
template <class T> T valueOf(Any answer)
{
    // The pointer form gives null on a mismatch instead of throwing. The held type has to be
    // exactly T: a handler that returned a pointer to a subclass of Node would make getOptionArea
    // answer null.
    const T* const value = AnyCast<T>(&answer);
    return value ? *value : T();
}
}

NewMachineView::NewMachineView(INewMachineController* controller) : m_controller(controller)
{
    registerObserver(controller);
}

NewMachineView::~NewMachineView() = default;

// Which view it is

bool NewMachineView::initView()
{
    // The old child goes first, so if createView fails the machine is left without a picture and
    // the result is false.
    destroyView();
    const bool isMine = GlobalData::instance()->isMyFarm();
    const bool isBuilt = !m_controller->getIsUnderConstruction();
    // Ownership is decided first: on another player's farm the kind is "neighbor" even while the
    // machine is under construction.
    Node* const view = createView(!isMine ? "neighbor" : isBuilt ? "complete" : "incomplete");
    if (!view)
        return false;
    addChild(view);
    mirror();
    setContentSize(view->getContentSize());
    // The other kinds take no events, while refreshView would still change the option index in the
    // controller.
    if (isMine && isBuilt)
        refreshView();
    return true;
}

void NewMachineView::mirror()
{
    // The horizontal offset changes its sign along with the scale. An offset of (12, 5) gives
    // scale 1 at (12, 5), or scale -1 at (-12, 5) when flipped. Both are set from the controller's
    // values, not from the current ones, so repeated calls don't add up.
    const float side = m_controller->getIsFlipped() ? -1.f : 1.f;
    setScaleX(side);
    setPosition(side * static_cast<float>(m_controller->getOffsetX()), static_cast<float>(m_controller->getOffsetY()));
}

// Makes and tags the view but doesn't add it; that is left to the caller. Null if the item has no
// store data or its resource type is neither of the two known ones.
Node* NewMachineView::createView(const std::string& kind)
{
    const int itemId = m_controller->getID();
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return nullptr;
    const auto finish = [](Node* view, int tag)
    {
        if (view)
            view->setTag(tag);
        return view;
    };
    // The view has observers of its own, apart from those of this class, so the controller has to
    // be registered there, too.
    const auto observed = [this, &finish](auto* view, int tag)
    {
        if (view)
            view->registerObserver(m_controller);
        return finish(view, tag);
    };
    const auto initialised = [](auto* view) { return engine::autoreleased(view, view->init()); };

    // Comes before the resource type is looked at, so a neighbor's machine is drawn the same way
    // for both types.
    if (kind == "neighbor")
        return finish(initialised(new NewMachineNeighborView(itemId, m_theme)), NeighborPicture);
    if (item->getResType() == Skeleton)
    {
        // One class draws both kinds of skeleton and is told which; layouts have a class for each
        // kind.
        auto* const view = new NewMachineSpineView(m_controller, itemId, kind, m_theme);
        return observed(engine::autoreleased(view, view->initView()), Skeleton);
    }
    if (item->getResType() != LayoutFile)
        return nullptr;
    if (kind == "incomplete")
        return finish(initialised(new NewMachineIncompleteView(itemId)), LayoutFile);
    return observed(initialised(new NewMachineCompleteView(m_controller, itemId, m_theme)), LayoutFile);
}

// Answers only if the kind fits the present state. Asking for "complete" during construction gives
// null although a child with the same tag is there, and that keeps orders away from unfinished
// machines.
Node* NewMachineView::getView(const std::string& kind)
{
    const bool isMine = GlobalData::instance()->isMyFarm();
    if (kind == "neighbor")
        return isMine ? nullptr : childByTag(NeighborPicture);
    const StoreData* const item = GlobalData::instance()->getStoreData(m_controller->getID());
    const bool isMeant = kind == (m_controller->getIsUnderConstruction() ? "incomplete" : "complete");
    return isMine && item && isMeant ? childByTag(item->getResType()) : nullptr;
}

void NewMachineView::destroyView()
{
    // This also takes away a token effect that is still playing, since it is a child as well.
    removeAllChildren();
}

bool NewMachineView::finishBuilding()
{
    // The mirroring belongs to this node and not to the child, so it outlasts the exchange and
    // isn't set again here.
    destroyView();
    Node* const view = createView("complete");
    if (!view)
        return false;
    addChild(view);
    setContentSize(view->getContentSize());
    notifyObservers(NewMachineEvent::ViewBuilt);
    // The event reaches the new view only if the controller no longer reports construction at this
    // point; otherwise getView finds nothing and the call has no effect.
    dispatchViewEvent("pre_play_cons_anim", {});
    refreshView();
    return true;
}

bool NewMachineView::setMachineTheme(const char* theme)
{
    // The same theme again rebuilds nothing and notifies nobody.
    if (m_theme == theme)
        return false;
    m_theme = theme;
    initView();
    // The child has been replaced, so observers get the same event as when the machine enters the
    // stage. The result true means that the theme has changed, not that a view could be built.
    notifyObservers(NewMachineEvent::ViewEntered);
    return true;
}

void NewMachineView::onEnter()
{
    INewMachineView::onEnter();
    notifyObservers(NewMachineEvent::ViewEntered);
}

void NewMachineView::onExit()
{
    INewMachineView::onExit();
    notifyObservers(NewMachineEvent::ViewExited);
}

// Brings a new view up to the controller's state: option, inputs, tray and animals. Needed after
// each exchange of the finished view, which starts without them.
void NewMachineView::refreshView()
{
    const std::vector<int> products = m_controller->getActiveProducts();
    // The controller's option index isn't an index into the active products, so it is converted
    // first. If index 4 becomes place 1, products[1] is shown, and place 1 is converted back for
    // changeOptionIndex.
    const int place = m_controller->convertAllToActive(m_controller->getOptionIndex());
    // A negative place, or one past the end of the list, leaves the option as it is.
    if (place >= 0 && static_cast<size_t>(place) < products.size())
    {
        updateOption(products[static_cast<size_t>(place)]);
        m_controller->changeOptionIndex(m_controller->convertActiveToAll(place));
    }
    for (int input = 0; input < m_controller->getInputNum(); ++input)
        updateInput(input, m_controller->getCurrRawMaterials(input), false);
    updateOutput(m_controller->getCurrProducts());
    updateAnimals(m_controller->getCurAnimalsCount());
}

// The light of an addition token

bool NewMachineView::useAdditionToken()
{
    constexpr float seconds = 0.5f;
    constexpr float zoom = 0.4f;
    // The effect is started through the callback given to the camera move; the result true doesn't
    // wait for it.
    sceneMoveToNode(this, 0.5f, 0.5f, seconds, getApp()->getGraphicsContext()->adjustedScale(zoom),
                    {this, &NewMachineView::playTokenEffect});
    return true;
}

void NewMachineView::playTokenEffect()
{
    engine::SkeletonAnimation* const effect = NewMachineSpineView::loadSpineFx("GearToken_fx");
    if (!effect)
        return;
    // The effect removes itself when its animation completes. The plain pointer is enough, because
    // the effect itself calls the listener.
    effect->setCompleteListener([effect](const auto&) { effect->removeFromParent(); });
    addChild(effect);
    effect->setAnimation(1, "saodong", false);
}

// Orders

Any NewMachineView::dispatchViewEvent(const std::string& name, const std::vector<Any>& arguments)
{
    // Holds the view until the handler has returned, even if the handler leads to a rebuild that
    // removes it from this node.
    const engine::Ref<Node> view(getView("complete"));
    if (!view)
        return {};
    // An exception from a handler ends here as an empty Any, so an argument of the wrong type
    // shows up as an order without effect rather than as an error.
    try
    {
        // The tag set by createView tells which class to cast to.
        return view->getTag() == Skeleton ? handleFor<NewMachineSpineView>(view, name, arguments)
                                          : handleFor<NewMachineCompleteView>(view, name, arguments);
    }
    catch (const std::exception&)
    {
        return {};
    }
}

void NewMachineView::rotate()
{
    // Mirrors whichever view is there, finished or not; the event after it reaches a finished one
    // only. Observers are told in both cases.
    mirror();
    dispatchViewEvent("on_rotate", {});
    notifyObservers(NewMachineEvent::ViewRotated);
}

IAreaBaseAnimInterface* NewMachineView::getAnimatedView()
{
    // Node and the interface are unrelated types, so this needs a dynamic cast. Null without a
    // finished view, and the animation calls below then do nothing.
    return dynamic_cast<IAreaBaseAnimInterface*>(getView("complete"));
}

void NewMachineView::moveUp()
{
    if (IAreaBaseAnimInterface* const view = getAnimatedView())
        view->playMoveUpAnimation();
}

void NewMachineView::moveDown()
{
    if (IAreaBaseAnimInterface* const view = getAnimatedView())
        view->playMoveDownAnimation();
}

void NewMachineView::playSaodongAnimation()
{
    if (IAreaBaseAnimInterface* const view = getAnimatedView())
        view->playSaodongAnimation();
}

void NewMachineView::startWorkingAnim()
{
    if (IAreaBaseAnimInterface* const view = getAnimatedView())
        view->playWorkingAnim();
}

void NewMachineView::startBatchWorking(int materialId, int seconds)
{
    // Each value is packed as an Any of its own type, here two of int, and the handler has to
    // unpack exactly that type in the same order.
    dispatchViewEvent("start_batch_working", {materialId, seconds});
}

void NewMachineView::updateOption(int productId)
{
    dispatchViewEvent("update_option", {productId});
}

void NewMachineView::updateInput(int input, const std::vector<int>& materials, bool showRefill)
{
    dispatchViewEvent("update_input", {input, materials, showRefill});
}

void NewMachineView::updateOutput(const std::vector<int>& products)
{
    // The braces make a list with one Any that holds the whole vector, not an Any per product; the
    // handler reads it from a[0].
    dispatchViewEvent("update_output", {products});
}

void NewMachineView::updateAnimals(int count)
{
    dispatchViewEvent("update_animals", {count});
}

void NewMachineView::startWorking(int materialId, int seconds)
{
    dispatchViewEvent("start_working", {materialId, seconds});
}

void NewMachineView::finishWorking()
{
    dispatchViewEvent("finish_working", {});
}

void NewMachineView::onWorkSpeedUp(int seconds)
{
    dispatchViewEvent("on_work_speedup", {seconds});
}

void NewMachineView::quickFinishWorking()
{
    dispatchViewEvent("quick_finish_working", {});
}

void NewMachineView::setEnableInputOutput(bool enabled)
{
    dispatchViewEvent("set_enable_io", {enabled});
}

void NewMachineView::playGotOutputEffectIfNeed()
{
    dispatchViewEvent("play_output_fx", {});
}

void NewMachineView::setCCBAnimFakeMode(bool fake)
{
    // The skeleton view ignores this, as its method is empty.
    dispatchViewEvent("set_anim_fake", {fake});
}

void NewMachineView::pause()
{
    dispatchViewEvent("pause", {});
}

void NewMachineView::resume()
{
    dispatchViewEvent("resume", {});
}

Node* NewMachineView::getOptionArea()
{
    // Null without a finished view, so callers have to check it.
    return valueOf<Node*>(dispatchViewEvent("get_option_area", {}));
}

Point NewMachineView::getMachineInputScreenPositon(int input)
{
    // Without a finished view this is a default Point, as with the other positions below; the list
    // of tray positions is then empty.
    return valueOf<Point>(dispatchViewEvent("get_input_pos", {input}));
}

Point NewMachineView::getMachineOutputScreenPosition()
{
    return valueOf<Point>(dispatchViewEvent("get_output_pos", {}));
}

std::vector<Point> NewMachineView::getMachineOutputAreaScreenPos()
{
    return valueOf<std::vector<Point>>(dispatchViewEvent("get_output_area_pos", {}));
}

Point NewMachineView::getMachineOptionScreenPosition()
{
    return valueOf<Point>(dispatchViewEvent("get_option_pos", {}));
}
