/*
 * Asks for content posts and passes each answer through its check in records.
 */
import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { contentPost, contentPostPage, latestContent } from "./records";
import type { ContentPostType, InstrumentCategory } from "./types";

interface PostsQuery {
  page?: number;
  size?: number;
  category?: InstrumentCategory;
  instrument?: string;
}

/** Market news, analysis and trading tips. They come in the language that every request names. */
export class ContentService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getLatestPosts() {
    return this.http.get("content/latest").then(latestContent);
  }

  getPostsByType(type: ContentPostType, { page, size, category, instrument }: PostsQuery = {}) {
    // Page 0 is the first page and must stay, so only the instrument has its empty text turned
    // into undefined. Page 0, size 9 and "FOREX" with an empty instrument give
    // ?page=0&size=9&category=FOREX.
    const query = { page, size, category, instrument: instrument || undefined };
    return this.http.get(createQueryLink(`content/posts/${type}`, query)).then(contentPostPage);
  }

  getPostById(type: ContentPostType, id: string | number) {
    return this.http.get(`content/posts/${type}/${encodeURIComponent(id)}`).then(contentPost);
  }
}

export const contentService = new ContentService();
