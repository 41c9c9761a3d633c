/**
 * Holds the written material from which `posts.ts` builds the community: topics, upcoming posts,
 * replies and quotes. The order of `TOPICS` carries meaning. It is joined with `EARLIER_TOPICS`
 * into one list, and the position there sets a topic's age and its cover images. Some positions
 * are also picked by number: 0, 3 and 8 get a reply from the demo account, while 3, 4 and 12 are
 * reposted or quoted. Inserting a topic near the top therefore makes all later ones older and
 * moves those links to other texts.
 */
export interface Topic {
  /**
   * May be left out for a short remark; `postRecord` then sends null instead of a title.
   */
  title?: string;
  /**
   * Line breaks and hashtags are part of the text itself, and `posts.ts` passes them on unchanged.
   */
  content: string;
  /**
   * How many pictures to attach, not which ones. They are consecutive covers starting at the
   * topic's position plus one: the topic at position 4 with 4 images gets covers 5 to 8. Left out,
   * it counts as 0 and the post has an empty media list.
   */
  images?: number;
  /** Written by the demo account. */
  own?: true;
}

/** What the members have written, latest first. */
export const TOPICS: Topic[] = [
  {
    title: "Anyone else watching gold into the close?",
    content:
      "Third touch of the same level today and every time the reaction gets weaker. I am flat for now, but a close above it would change my mind. #gold #commodities",
  },
  {
    title: "My first podium!",
    content:
      "Third place in a six-hour battle with 24 people. I took four trades. Four! All the months of overtrading and this is what it needed. #battles",
    images: 1,
  },
  { content: "#GBPJPY does not care about your plans." },
  {
    title: "How do you size positions in short battles?",
    content:
      "In a one-hour battle everybody seems to go all in on the first candle. I keep to 2 % per trade and always end up in the middle of the field: never last, never paid.\n\nDo you scale up when you are behind, or does that only work in the stories people tell afterwards?\n\n#risk #battles",
  },
  {
    title: "Set-ups from this week",
    content: "Two that worked, one that did not, and one that I should not have taken. #review",
    images: 4,
    own: true,
  },
  {
    title: "The Steady Hands mission is harder than it looks",
    content:
      "Two per cent sounds like nothing until you have to get there without a single six per cent dip. Passed on the third attempt. #missions",
  },
  {
    content:
      "Reminder: the figures come out in an hour. Spreads will be ugly. Go for a walk, drink some water, come back after. #news",
  },
  {
    title: "Looking for two more for a private battle on Friday",
    content:
      "Crypto only, three hours, friendly but serious. Write below and I will send the invitation. #crypto",
  },
  {
    title: "A small spreadsheet that made me better",
    content:
      "Entry, exit, reason, mood. The last column is the one that matters: every trade marked “bored” lost money. #review #psychology",
    images: 2,
  },
  {
    title: "Is anybody trading the Dutch index?",
    content: "It moves like the German one with a hangover. I quite like it. #indices",
    own: true,
  },
  {
    title: "Chart of the day",
    content: "No comment needed.",
    images: 5,
  },
  {
    title: "Que horas vocês preferem?",
    content:
      "Para quem está no Brasil: as batalhas da tarde têm mais gente, mas a manhã é mais calma. #brasil",
  },
  {
    title: "Stop moving your stop",
    content:
      "I looked at my last hundred trades. The ones where I moved the stop further away cost me more than all the others together earned. That is it, that is the post. #risk #psychology",
  },
  {
    title: "What does the coach see that I do not?",
    content:
      "It keeps telling me to pause after a loss. I keep not doing it. It keeps being right. #training",
  },
  {
    title: "Oil, tankers and patience",
    content:
      "Supply is tighter than the headlines suggest. I have been holding since Tuesday with a wide stop and a small size. Not advice, only a diary. #oil #commodities",
    images: 3,
  },
  { content: "Won a battle by 40 cents. Forty. Cents. #battles" },
  {
    title: "Introduce yourself",
    content:
      "New here? Tell us where you are from, what you trade and what you want to get better at. #welcome",
  },
];

/** What they are about to write. */
export const COMING: Topic[] = [
  { content: "Did everybody see that candle? #gold" },
  {
    title: "Room for one more",
    content: "Our six-hour battle starts soon and somebody dropped out. First come, first served. #battles",
  },
  { content: "Closed everything. Dinner first, charts later." },
  {
    title: "Small win, big lesson",
    content: "I left the trade alone for a whole hour. It did the work without me. #psychology",
  },
  {
    title: "Which index do you open first?",
    content: "I start with the German one and regret it by ten. #indices",
  },
  { content: "Two green days in a row. Do not say it out loud. #missions" },
];

export const BIOS = [
  "Currencies before breakfast, gold after lunch. I keep a diary of every trade and publish the painful ones.",
  "Here for the battles, staying for the people.",
  "Slow and steady. Mostly slow.",
  "Engineer by day. I like markets that sleep at night.",
];

/**
 * `discussion` shuffles this list and takes at most nine from the front, so no text appears twice
 * in the replies it makes for one topic as long as the entries differ. The choice ignores what the
 * topic says, so any line may turn up under any topic. The demo account's own replies are picked
 * separately and may repeat one of them.
 */
export const REPLIES = [
  "Same here. I closed half and moved on.",
  "Congratulations, well deserved!",
  "I would wait for the close before calling it.",
  "That is exactly my experience.",
  "Two per cent is plenty. The podium comes from not blowing up.",
  "Could you share the template?",
  "Hard disagree, but I enjoyed reading it.",
  "Count me in for Friday.",
  "Which time frame is this?",
  "I needed to hear that today.",
  "The spread ate my lunch at that very moment.",
  "Ha, the mood column. I am stealing that.",
  "Did you use a take-profit or close by hand?",
  "Greetings from Utrecht! I trade it every morning.",
  "That level goes back to March, by the way.",
  "Patience is a position, too.",
];

/**
 * Used by position, not at random: the first goes with topic 12, the second with topic 4. Swapping
 * them swaps the remarks, and removing one would leave its quote with null content.
 */
export const QUOTES = ["Worth a read before your next battle.", "This. Every word of it."];

/**
 * A name can occur more than once, so it does not identify an entry; the name and description
 * together do.
 */
export const CREATORS: [name: string, description: string][] = [
  ["Nina Holt", "Five mistakes in my first hundred battles"],
  ["The Quiet Desk", "A calm morning with the currency markets, from open to lunch"],
  ["Ravi Menon", "Risk, explained with coffee cups"],
  ["Chartroom", "Live: the last hour of the weekly battle"],
  ["Elsa Brandt", "How I prepare for a mission"],
  ["Two Ticks", "Gold or oil? We tried both"],
  ["Nina Holt", "Questions from members"],
];
