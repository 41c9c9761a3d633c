import type { Topic } from "./texts";

/** What the members wrote before that, latest first. */
export const EARLIER_TOPICS: Topic[] = [
  {
    title: "Which time frame do you watch first?",
    content: "I open the four-hour chart, then wish I had stopped there. #charts",
  },
  { content: "Coffee first. Then the spread. Then, maybe, a trade." },
  {
    title: "Silver does what gold only talks about",
    content: "Same direction, twice the temper. I halve the size and sleep well. #silver #commodities",
  },
  {
    title: "The loss that taught me the most",
    content:
      "It was not the largest one. It was the third in a row on the same idea, forty minutes apart. Since then two losses end the day. #risk #psychology",
  },
  { content: "Anyone up for a quiet three-hour battle tonight? No all-ins, please. #battles" },
  {
    title: "How I prepare for the weekly battle",
    content:
      "Sunday evening: calendar, levels, a list of what I will not trade. Monday morning: I read only the last part again.",
    images: 2,
  },
  { content: "The market owes me nothing. I tell it so every morning." },
  {
    title: "Two accounts, one brain",
    content:
      "I tried a careful plan and a bold one side by side in the proving grounds. The careful one won, and it was not even close. #training",
  },
  { content: "Closed at break-even and feel like a champion. #battles" },
  {
    title: "Is the late join fee ever worth it?",
    content:
      "With more than half of the time left I say yes. With an hour left you are paying for a story. #battles",
  },
  {
    title: "Weekend reading",
    content:
      "An old essay on randomness, and my own diary from March. The second one was scarier. #psychology",
  },
  { content: "#EURUSD moved eleven points today. I have seen paint with more ambition." },
  {
    title: "My checklist, after eighteen months",
    content:
      "1. Is there news?\n2. Where am I wrong?\n3. Would I take it with twice the size?\n4. Then why take it at all?\n\n#review",
    images: 1,
  },
  {
    title: "What do you eat during a six-hour battle?",
    content: "Serious question. I had crisps and it went as you would expect. #battles",
  },
  {
    content:
      "Stopped out by half a point, then watched it run for two hundred. We have all been there. #stops",
  },
  {
    title: "Small size, big calm",
    content: "I trade a tenth of what I used to, and make more. I do not fully understand it either. #risk",
  },
  {
    title: "Como leem o volume?",
    content: "Uso só para confirmar a saída, nunca a entrada. E vocês? #volume",
  },
  {
    content:
      "To the person who overtook me in the last minute yesterday: well played. I am still thinking about it.",
  },
  {
    title: "Natural gas is not a beginner's market",
    content: "It is not an expert's market either. It is weather with leverage. #gas #commodities",
  },
  {
    title: "The coach told me to do nothing",
    content: "So I did nothing, for two whole days. Best two days of the month. #training",
  },
  {
    title: "A chart without indicators",
    content: "I removed everything for a week. Price, time, three lines. Sharing what was left.",
    images: 3,
  },
  { content: "Does anybody else name their trades? This one was called Harold. Harold did not make it." },
  {
    title: "Mission diary, day 4",
    content:
      "Down 1.2 %, still inside the limit. Everything in me wants to win it back before lunch. I am going for a walk instead. #missions",
  },
  { content: "Green week. Writing it down before it changes its mind." },
  {
    title: "Bonjour de Lyon",
    content:
      "Je débute ici après deux ans en solo. Contente de lire autant de gens honnêtes sur leurs pertes. #welcome",
  },
  {
    title: "Copper, quietly",
    content: "Nobody talks about it and that is exactly why I like it. #copper #commodities",
  },
  {
    title: "When do you stop for the day?",
    content: "I set an alarm, not a target. Targets make me greedy, alarms make me hungry. #psychology",
  },
  { content: "Prize paid out, rent paid, one battle ticket left. Life is good. #battles" },
  {
    title: "Three mistakes from last night's battle",
    content: "Started too big. Checked the ranking every minute. Forgot that doing nothing is allowed.",
    images: 1,
  },
  { content: "If you must trade the first five minutes, trade them on paper." },
  {
    title: "The yen and I have reconciled",
    content: "After a difficult winter we are speaking again. #USDJPY",
  },
  {
    title: "Who else trades from a phone only?",
    content: "I do, on the train. Fewer lines, fewer ideas, fewer mistakes. #mobile",
  },
  { content: "Patience: 1. Me: 0." },
  {
    title: "Reading the ranking without losing your head",
    content:
      "I look at it three times: at the start, halfway, and ten minutes before the end. Everything between is noise. #battles #psychology",
  },
  {
    title: "Ein Gruß aus Leipzig",
    content: "Wer tradet noch den Dax zur Eröffnung? Ich suche Leute zum Austauschen. #DAX #indices",
  },
  { content: "A good exit is worth two good entries. Discuss." },
  {
    title: "My first hundred trades, in three pictures",
    content: "Red, red, slightly less red. The line does turn, promise. #review",
    images: 3,
  },
  {
    title: "Crypto at the weekend",
    content: "Thin, wild, and always when there is a birthday party. I stay out. #crypto",
  },
  { content: "Somebody left the market on overnight again." },
  {
    title: "What is your worst habit?",
    content: 'Mine: moving the take-profit closer "just in case". Just in case of what, success? #psychology',
  },
  {
    title: "A word about friendly battles",
    content: "Play them as if they counted. Habits do not know the difference. #battles",
  },
  { content: "Flat. Happy. Hungry." },
  {
    title: "Oil inventories for people in a hurry",
    content:
      "Higher than expected: it falls, then it does what it wants. Lower than expected: it rises, then it does what it wants. #oil",
  },
  {
    title: "Does anyone keep a paper journal?",
    content: "Mine has tea stains on the winning pages. Pure chance, surely. #journal",
    images: 1,
  },
  { content: "Bought the rumour. There was no news. #lessons" },
  {
    title: "How many markets do you follow?",
    content: "Two, and one of them only out of politeness. #focus",
  },
  {
    title: "From bronze to silver",
    content: "Took me four months and one very patient friend. Thank you, you know who you are. #levels",
  },
  { content: "There is always another battle. There is not always another account." },
  {
    title: "Trading with a newborn in the house",
    content: "Position size: tiny. Sleep: tinier. Stop-loss: automatic, thank goodness. #life",
  },
  {
    title: "The spread at midnight",
    content: "Look at it once and you will never leave an order open again. #spreads",
    images: 1,
  },
  { content: "That moment when your stop and your lunch arrive together." },
  {
    title: "Proving grounds: start with the boring scenario",
    content: "The calm market one. It shows you how often you click only because you are bored. #training",
  },
  { content: "Ranked 4th of 50. The most expensive place there is. #battles" },
  {
    title: "Questions I ask before I add to a position",
    content: "Is it winning? Is there room? Would a stranger understand it? #risk",
  },
  { title: "مرحبا من عمّان", content: "أتداول الذهب مساءً وأقرأ هنا صباحاً. #gold" },
  { content: "Weather report: sideways with a chance of headlines." },
  {
    title: "Rules are for bad days",
    content: "On good days I do not need them. That is why I write them on good days. #psychology",
  },
  { title: "Indices before the open", content: "Three levels, one plan, no heroics. #indices", images: 2 },
  { content: "I came for the prizes and stayed for the diary posts." },
  {
    title: "A tiny win for the methodical",
    content: "Nine trades, nine stops set before the entry. Two per cent up, no drama. #risk",
  },
  {
    title: "What would you tell yourself a year ago?",
    content: "Smaller. Slower. And write it down. #lessons",
  },
  { content: "Good night to everyone except the last candle of the day." },
  {
    title: "Do you trade the news or the hour after?",
    content: "The hour after. The news is for people with faster hands and better insurance. #news",
  },
  {
    title: "Team battles?",
    content: "Would anyone else enjoy playing two against two? I would trade less and argue more. #battles",
  },
  { content: "Day 30 without revenge trading. There is no medal, so I bought cake. #psychology" },
  {
    title: "Thank you, all of you",
    content:
      "I nearly quit in June. Reading your losses, told so plainly, kept me going. Third place today. #battles",
    images: 1,
  },
];
