/*
 * Drives the alert windows on a stage with taps, touches and the back key, and reads the answers
 * from listeners that record what they are given. Most tests share a listener that is reference
 * counted, so a window's hold on it can be checked too. Windows opened by Show put themselves into
 * the scene, while those from a constructor or a create method are added by the test or pushed
 * through the node queue. The tests let the stage run before they tap a button.
 */
#include "Game/UI/Alert/QMAlertWindow.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/UI/Alert/CRCNotEnough.h"
#include "Game/UI/Alert/NewQMAlertWindow.h"
#include "Game/UI/Alert/QMAlertWindowWithIdentifying.h"
#include "Game/UI/Alert/QMCheckWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Tests/Support/AlertButton.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
class Answers : public engine::Object, public QMAlertWindowDelegate
{
public:
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override
    {
        // Packs tag and index into one number: tag 7 with index 2 gives 72. The tag is read from
        // the window, so it must not be null.
        given.push_back(10 * window->getTag() + index);
    }
    std::vector<int> given;
};
}

class QMAlertWindowTest : public testing::Test
{
protected:
    QMAlertWindowTest()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
    }

    // Members are destroyed in reverse order, so the services have to stay first to outlast the
    // stage.
    const GameServices services;
    Stage stage{{1138, 640}};
    // adopt takes over the reference that new made, so the count starts at 1.
    const engine::Ref<Answers> answers = engine::Ref<Answers>::adopt(new Answers);
};

TEST_F(QMAlertWindowTest, TellsWhichButtonWasPressed)
{
    // Each row has the optional buttons, the one to tap and the index expected for it. With a
    // second button there is no AlertItemOk but a left and a right one, with indices 2 and 3.
    const struct
    {
        const char* close;
        const char* second;
        AlertItem item;
        int index;
    } cases[] = {{nullptr, nullptr, AlertItemOk, 0},
                 {"x", nullptr, AlertItemClose, 1},
                 {nullptr, "No", AlertItemLeft, 2},
                 {"x", "No", AlertItemRight, 3}};
    for (const auto& [close, second, item, index] : cases)
    {
        QMAlertWindow* const window = QMAlertWindow::Show(7, "Really?", answers, "Yes", close, second);
        // One reference is the fixture's and one the window's. The window must give its own back
        // when it closes, which brings the count to 1 below.
        EXPECT_EQ(answers->getRetainCount(), 2);
        stage.run();
        stage.save("alert-" + std::to_string(index));
        // placeOf gives a default Point for a button that the window lacks.
        EXPECT_EQ(placeOf(*window, AlertItemClose) == engine::Point(), !close);
        EXPECT_EQ(placeOf(*window, AlertItemOk) == engine::Point(), second != nullptr);
        stage.tap(placeOf(*window, item));
        // The exchange empties the list for the next row.
        EXPECT_EQ(std::exchange(answers->given, {}), std::vector<int>{70 + index});
        EXPECT_EQ(stage.scene()->getChildCount(), 0);
        EXPECT_EQ(answers->getRetainCount(), 1);
    }
}

TEST_F(QMAlertWindowTest, LeavesOnTheBackKeyUnlessThePlayerMustChoose)
{
    // The last entry is the window shown most recently. There must be one, since back() on an
    // empty vector is undefined.
    const auto pressBack = [] { return Inspector::instance()->getInstVec().back()->respondToBackBtn(); };
    QMAlertWindow::Show(1, "Saved", answers, "OK");
    EXPECT_TRUE(pressBack());
    QMAlertWindow::Show(2, "Saved", answers, "OK", "x");
    EXPECT_TRUE(pressBack());
    // The back key stands for the single button, or for the close button if there is one: 10 is
    // tag 1 with index 0, 21 is tag 2 with index 1.
    EXPECT_EQ(answers->given, (std::vector<int>{10, 21}));
    EXPECT_TRUE(Inspector::instance()->getInstVec().empty());

    QMAlertWindow::Show(3, "Which?", answers, "This", nullptr, "That");
    // The key still counts as handled, but it gives no answer and the window stays.
    EXPECT_TRUE(pressBack());
    EXPECT_EQ(answers->given.size(), 2u);
    EXPECT_EQ(stage.scene()->getChildCount(), 1);
}

TEST_F(QMAlertWindowTest, TakesNoPictureFromAPlayersName)
{
    constexpr int messageArea = 20;
    const std::string message = "[icon=barn.png]Hazel hasn't been here for a while.";
    const QMAlertWindow* const window = QMAlertWindow::Show(1, message.c_str(), answers, "OK");
    const engine::Array* const shown = window->getPanel()->childByTag(messageArea)->getChildren();
    // A label as first child with the whole text, brackets included, shows that no picture was
    // made of it. The cast gives null for another class, hence the assertion before its use.
    const auto* const words = dynamic_cast<engine::Label*>(shown->first());
    ASSERT_TRUE(words);
    EXPECT_EQ(words->getString(), message);
}

TEST_F(QMAlertWindowTest, MayOutliveTheListenerOfAScript)
{
    QMAlertWindowLuaDelegate* const listener = QMAlertWindowLuaDelegate::create(0, 0);
    QMAlertWindow* const window = QMAlertWindow::Show(1, "Saved", listener, "OK");
    // The listener goes first, and the window must still close on the back key without it.
    QMAlertWindowLuaDelegate::destroy(listener);
    EXPECT_TRUE(window->respondToBackBtn());
    EXPECT_EQ(stage.scene()->getChildCount(), 0);
}

TEST_F(QMAlertWindowTest, MayBeLeftByATouchBesideIt)
{
    QMAlertWindow* const window = QMAlertWindow::Show(1, "Saved", answers, "OK");
    stage.run();
    stage.tap({20, 20});
    EXPECT_TRUE(answers->given.empty());
    window->setCanCloseByTouchingEmptyArea(true);
    // The stage is 1138 wide, so 569 is its middle, where the panel is. Touches count as an answer
    // just outside the panel, and then like the back key, with index 0.
    stage.tap({569, 350});
    EXPECT_TRUE(answers->given.empty()) << "on the panel";
    stage.tap({20, 20});
    EXPECT_EQ(answers->given, std::vector<int>{10});
}

TEST_F(QMAlertWindowTest, LeavesThePopupThatItsAnswerBrings)
{
    // Clears the queue and pushes another node while the window is still busy with its answer.
    // When the window then closes, it must not take the new node with it.
    struct Restart : QMAlertWindowDelegate
    {
        void clickedButtonAtIndex(int, QMAlertWindow*) override
        {
            queue->clearQueue();
            queue->pushNodeToQueue(next);
        }
        CNodeQueueManager* queue = controllers()->getNodeQueueManager();
        const engine::Ref<engine::Node> next = engine::Node::create();
    } restart;
    restart.queue->enableCheckNode();
    // The test keeps its own reference, because the answer clears the queue and the window is
    // examined after that.
    const auto window = engine::Ref<QMAlertWindow>::adopt(
        new QMAlertWindow("The farm starts anew.", &restart, "OK", nullptr, nullptr, false, true));
    restart.queue->pushNodeToQueue(window);
    stage.run(2);
    EXPECT_TRUE(window->respondToBackBtn());
    EXPECT_FALSE(window->getParent());
    EXPECT_TRUE(restart.queue->isNodeQueueTop(restart.next));
    restart.queue->clearQueue();
    restart.queue->disableCheckNode();
}

TEST_F(QMAlertWindowTest, OffersTwoWaysToWhatIsShort)
{
    services->getLocalizationManager()->init();
    services->getTextureManager()->loadTextureSheet("general.plist");
    services->getTextureManager()->loadTextureSheet("panelui.plist");
    const engine::Ref<QMAlertWindow> windows[] = {engine::Ref<QMAlertWindow>::adopt(new QMAlertWindow(answers)),
                                                  QMAlertWindow::createDecWarehouseFullAlert(answers, false),
                                                  QMAlertWindow::createDecWarehouseFullAlert(answers, true)};
    for (int i = 0; i < 3; ++i)
    {
        // The windows are made without a tag, so they get one here to tell their answers apart:
        // tag 0 leaves the bare index, tags 1 and 2 add 10 and 20.
        windows[i]->setTag(i);
        stage.add(windows[i]);
        stage.run();
        stage.save("alert-short-" + std::to_string(i));
        stage.tap(placeOf(*windows[i], i == 0 ? AlertItemRight : AlertItemClose));
        EXPECT_FALSE(windows[i]->getParent());
    }
    EXPECT_EQ(answers->given, (std::vector<int>{AlertButtonRight, 10 + AlertButtonClose, 20 + AlertButtonClose}));
}

TEST_F(QMAlertWindowTest, AsksWhetherToAskAgain)
{
    struct Answer : QMCheckWindowDelegate
    {
        void clickedButtonAtIndex(int index, QMCheckWindow*, bool ticked) override
        {
            // The tick adds one to ten times the index, so 1 means button 0 with the box ticked.
            given.push_back(10 * index + ticked);
        }
        std::vector<int> given;
    } answer;
    services->getLocalizationManager()->init();
    const engine::Ref<QMCheckWindow> window = QMCheckWindow::Show(1, "This uses 5 gems. Do you want that?", &answer,
                                                                  "Gems", "Don't ask me again today", "OK");
    stage.run(40);
    stage.save("alert-check");
    const engine::Node* const box = window->getPanel()->childByTag(13);
    stage.tap(box->convertToWorldSpace({0, 0}));
    const engine::Node* const ok = window->getPanel()->childByTag(10)->childByTag(12);
    const engine::Point place = ok->convertToWorldSpace({ok->getContentSize().width / 2, 20});
    stage.tap(place);
    // Pressed twice before the stage runs on, the button may still give one answer.
    stage.tap(place);
    stage.run(40);
    EXPECT_EQ(answer.given, std::vector<int>{1});
    EXPECT_FALSE(window->getParent());
}

TEST_F(QMAlertWindowTest, ShowsACharacterAndShortGems)
{
    services->getLocalizationManager()->init();
    // This create hands over a reference that has to be adopted, unlike CRCNotEnough::create
    // below, whose result goes into a plain Ref.
    const auto window = engine::Ref<NewQMAlertWindow>::adopt(
        NewQMAlertWindow::create("A gift", "Your neighbour has left something for you.", nullptr, AlertCharacter_2));
    ASSERT_TRUE(window);
    stage.add(window);
    stage.run(40);
    stage.save("alert-character");
    window->respondToBackBtn();
    stage.run(60);
    EXPECT_FALSE(window->getParent());

    const engine::Ref<CRCNotEnough> gems = CRCNotEnough::create(5);
    ASSERT_TRUE(gems);
    stage.add(gems);
    stage.run();
    stage.save("alert-gems");
    CLoadingScreen::show();
    stage.run();
    stage.save("alert-loading");
    CLoadingScreen::dismiss();
}

TEST_F(QMAlertWindowTest, WhoStopsWaitingEndsNobodyElsesWait)
{
    bool isSaved = false;
    // Two waits overlap here. dismiss() ends the one from show(), and this one goes by itself once
    // its condition holds, so isSaved has to live until then.
    CLoadingScreen::showUntil([&isSaved] { return isSaved; });
    CLoadingScreen::show();
    CLoadingScreen::dismiss();
    stage.run();
    EXPECT_EQ(stage.scene()->getChildCount(), 1) << "the game still saves";
    isSaved = true;
    stage.run();
    EXPECT_EQ(stage.scene()->getChildCount(), 0) << "nobody would take the other one away";
}

TEST_F(QMAlertWindowTest, WaitsUntilTheWordIsTyped)
{
    class WordAnswers : public QMAlertWindowDelegate
    {
    public:
        // Records -1 if a window is passed, so the plain indices expected below also show that
        // this window passes null.
        void clickedButtonAtIndex(int index, QMAlertWindow* window) override { given.push_back(window ? -1 : index); }
        std::vector<int> given;
    } delegate;
    services->getTextureManager()->loadTextureSheet("general.plist");
    constexpr int okTag = 12;
    const std::string question = "Do you really want to sell everything in the barn for 12,480 coins? "
                                 "Then type the word SELL into the box below, and press the button.";
    const auto show = [&](const char* word)
    {
        QMAlertWindowWithIdentifying::Show(5, question.c_str(), &delegate, "Sell", nullptr, word);
        stage.run(20);
        // The window is looked up by its tag; the result is null if it is absent or of another
        // class.
        return dynamic_cast<QMAlertWindowWithIdentifying*>(stage.scene()->childByTag(5));
    };
    QMAlertWindowWithIdentifying* window = show("SELL");
    ASSERT_TRUE(window);
    // Belongs to the first window, as does press(); the second window's button is looked up anew
    // below.
    const engine::Ref<engine::Node> ok = window->getPanel()->childByTag(1000)->childByTag(okTag);
    const auto press = [&] {
        stage.tap(ok->convertToWorldSpace({ok->getContentSize().width / 2, ok->getContentSize().height / 2}));
    };
    press();
    EXPECT_TRUE(delegate.given.empty());

    const auto tapInput = [&]
    {
        // window is captured by reference, so this also reaches the second window's box. The
        // position is relative to the panel, which therefore does the conversion.
        const engine::Node* const input = window->getPanel()->childByTag(124881);
        stage.tap(window->getPanel()->convertToWorldSpace(input->getPosition()));
        stage.run(20);
    };
    tapInput();
    // The button must be off after nothing, "s" and "sel". With "sell" the word matches SELL, as
    // case is ignored, and typing on must not undo that.
    for (const char* const text : {"s", "el", "l"})
    {
        EXPECT_FALSE(static_cast<engine::MenuItem*>(ok.get())->isEnabled()) << "before " << text;
        engine::TextInput::insertText(text);
    }
    engine::TextInput::insertText("!");
    stage.run();
    stage.save("alert-word");
    press();
    EXPECT_EQ(delegate.given, std::vector<int>{AlertButtonOk});
    EXPECT_FALSE(stage.scene()->childByTag(5));

    window = show("Подтвердите всю продажу");
    tapInput();
    engine::TextInput::insertText("подтвердите всю продажу");
    // Case is ignored outside ASCII too: the word asked for begins with a capital letter, the
    // typed one with a small one.
    EXPECT_TRUE(static_cast<engine::MenuItem*>(window->getPanel()->childByTag(1000)->childByTag(okTag))->isEnabled());
    EXPECT_TRUE(Inspector::instance()->getInstVec().back()->respondToBackBtn());
    EXPECT_EQ(delegate.given.back(), AlertButtonClose);
}
